/*
 * Starts the sandbox server with --port and --www, or their defaults, and prints its address; when
 * the start fails it prints why and ends with exit code 1.
 */
import { parseArgs } from 'node:util';
import { startSandbox } from './server.ts';

const { values } = parseArgs({
  options: { port: { type: 'string', default: '4300' }, www: { type: 'string', default: 'www' } },
});

try {
  const sandbox = await startSandbox({ port: Number(values.port), www: values.www });
  console.log(`The sandbox answers at ${sandbox.url}`);
} catch (error) {
  const isTaken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${values.port} is in use. Choose another one with --port.` : error);
  process.exit(1);
}
