import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const files = readdirSync('src/app', { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.(ts|html)$/.test(file) && !file.endsWith('.spec.ts'))
  .map((file) => ({ file, text: readFileSync(join('src/app', file), 'utf8') }));
const es = JSON.parse(readFileSync('src/assets/i18n/es.json', 'utf8')) as Record<string, object>;

const keysOf = (group: object, path = ''): string[] =>
  Object.entries(group).flatMap(([name, entry]) =>
    typeof entry === 'string' ? path + name : keysOf(entry as object, `${path}${name}.`),
  );

// Whoever looks for a text on the screen finds its key in the language file, and with the key the code that shows it.
describe('the language file', () => {
  const texts = new Set(keysOf(es));
  // Also the beginning of a key that the code would complete.
  const key = new RegExp(`(?<!\\]=)['"\`]((?:${Object.keys(es).join('|')})\\.[\\w.-]*)(?:['"\`]|\\$\\{)`, 'g');
  const used = files.flatMap(({ file, text }) => [...text.matchAll(key)].map(([, name]) => ({ file, name })));

  it('has every key that the app uses, and the code names it whole', () => {
    expect(used.length).toBeGreaterThan(100);
    expect(used.filter(({ name }) => !texts.has(name))).toEqual([]);
  });

  it('has no text that nobody shows', () => {
    const names = new Set(used.map(({ name }) => name));
    expect([...texts].filter((name) => !names.has(name))).toEqual([]);
  });
});

it('every picture that the app names is there', () => {
  const pictures = readdirSync('src/assets/img', { recursive: true, encoding: 'utf8' });
  const named = files.flatMap(({ text }) => [...text.matchAll(/(?:\$\{IMAGES\}|assets\/img)\/([\w./-]+\.svg)/g)]);
  expect(named.map(([, name]) => name).filter((name) => !pictures.includes(name))).toEqual([]);
});
