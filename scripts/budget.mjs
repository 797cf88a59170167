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

/** The start-up bundle and what it imports. The sign-in page is part of it. */
const wanted = new Set();
const add = (name) => {
  if (wanted.has(name) || !outputs[name]) return;
  wanted.add(name);
  for (const { path, kind } of outputs[name].imports) if (kind === 'import-statement') add(path);
};
add(Object.keys(outputs).find((output) => outputs[output].entryPoint === 'src/main.ts'));
const parts = [...wanted].flatMap((name) => Object.keys(outputs[name].inputs));
if (!parts.some((part) => part.endsWith('document-password.page.ts')))
  fail('The sign-in page is no part of the start-up bundle any more: its files would be found one after the other.');

const index = readFileSync(join(www, 'index.html'), 'utf8');
const named = [...index.matchAll(/(?:href|src)="([^"]+\.(?:css|js))"/g)].map((match) => match[1]);
const files = [...new Set(['index.html', 'assets/i18n/es.json', ...named, ...wanted])].filter((name) =>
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
