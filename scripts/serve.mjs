// Starts the stand-in bank and the development server, and stops both together.
import { spawn } from 'node:child_process';
import { connect } from 'node:net';
import { fail, node, root } from './setup.mjs';
import { demoClients } from '../sandbox/clients.ts';

const appPort = Number(process.env.PORT ?? 4200);
const bankPort = Number(process.env.SANDBOX_PORT ?? 4300);
const app = `http://localhost:${appPort}`;

const taken = (port, host) =>
  new Promise((resolve) => {
    const socket = connect({ port, host });
    socket.once('connect', () => (socket.destroy(), resolve(true)));
    socket.once('error', () => resolve(false));
  });

for (const [port, setting] of [
  [appPort, 'PORT'],
  [bankPort, 'SANDBOX_PORT'],
]) {
  if ((await taken(port, '127.0.0.1')) || (await taken(port, '::1'))) {
    fail(
      `Port ${port} is in use by another program. Stop that one, or choose another port: ${setting}=${port + 10} npm start`,
    );
  }
}

const children = [];
let stopping = false;

function stop(code) {
  if (stopping) return;
  stopping = true;
  for (const child of children) child.kill('SIGTERM');
  const running = children.filter((child) => child.exitCode === null && child.signalCode === null);
  Promise.all(running.map((child) => new Promise((done) => child.once('exit', done)))).then(() => process.exit(code));
  setTimeout(() => {
    for (const child of children) child.kill('SIGKILL');
  }, 5000).unref();
}

function start(name, args) {
  const child = spawn(node, args, {
    cwd: root,
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, SANDBOX_PORT: String(bankPort) },
  });
  child.once('exit', (code) => {
    if (!stopping) console.error(`\n${name} ended by itself (code ${code}).`);
    stop(code || 1);
  });
  children.push(child);
}

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => stop(0));

start('The sandbox', ['sandbox/main.ts', '--port', String(bankPort)]);
start('The development server', [
  'node_modules/@angular/cli/bin/ng.js',
  'serve',
  '--port',
  String(appPort),
  '--proxy-config',
  'scripts/proxy.mjs',
]);

const answers = async (url) => (await fetch(url).catch(() => null))?.ok ?? false;
while (!stopping && !((await answers(app)) && (await answers(`${app}/captcha/api.js`)))) {
  await new Promise((done) => setTimeout(done, 300));
}

if (!stopping) {
  const rows = demoClients.map((client) => [
    `${client.documentName} ${client.documentNumber}`,
    client.password,
    client.about,
  ]);
  const width = (column) => Math.max(...rows.map((row) => row[column].length));
  console.log(`\nThe app is ready: ${app}\n\nDemo clients (every code that the bank asks for is 123456):\n`);
  for (const [who, password, about] of rows)
    console.log(`  ${who.padEnd(width(0))}  ${password.padEnd(width(1))}  ${about}`);
  console.log('\nCtrl+C stops everything.\n');
}
