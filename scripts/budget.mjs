// The first page of a build, nothing cached, may need this much over the wire before it can be used.
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import { fail, root } from './setup.mjs';

const limit = 350_000;
const www = join(root, 'www');
const stats = join(www, 'browser-stats.json');
if (!existsSync(stats)) fail('Build first, with --stats-json.');
const { outputs } = JSON.parse(readFileSync(stats, 'utf8'));

/** The files of the sign-in page: the start-up bundle and what its routes load on demand. */
const entries = ['src/main.ts', 'Auth/auth.module.ts', 'pages/login/login.module.ts', 'document-password.module.ts'];
const wanted = new Set();
const add = (name) => {
  if (wanted.has(name) || !outputs[name]) return;
  wanted.add(name);
  for (const { path, kind } of outputs[name].imports) if (kind === 'import-statement') add(path);
};
for (const entry of entries) {
  const name = Object.keys(outputs).find((output) => outputs[output].entryPoint?.endsWith(entry));
  if (!name) fail(`No part of the build starts at ${entry}: the list in scripts/budget.mjs is out of date.`);
  add(name);
}
const index = readFileSync(join(www, 'index.html'), 'utf8');
const styles = [...index.matchAll(/href="([^"]+\.css)"/g)].map((match) => match[1]);
const files = ['index.html', ...new Set(styles), 'assets/i18n/es.json', ...wanted].filter((name) =>
  existsSync(join(www, name)),
);
const sizes = files
  .map((name) => [name, brotliCompressSync(readFileSync(join(www, name))).length])
  .sort((a, b) => b[1] - a[1]);
const total = sizes.reduce((sum, [, size]) => sum + size, 0);

for (const [name, size] of sizes.slice(0, 8)) console.log(`${String(Math.round(size / 1000)).padStart(5)} kB  ${name}`);
console.log(
  `${String(Math.round(total / 1000)).padStart(5)} kB  the first page over the wire (at most ${limit / 1000})`,
);
if (total > limit) fail('The first page is too heavy.');
