import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const files = readdirSync('src/app', { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.(ts|html)$/.test(file) && !file.endsWith('.spec.ts'))
  .map((file) => readFileSync(join('src/app', file), 'utf8'))
  // Many keys begin with a constant.
  .map((text) =>
    [...text.matchAll(/const (\w+) = '([\w.-]+)';/g)].reduce(
      (whole, [, name, value]) => whole.replaceAll(`\${${name}}`, value),
      text,
    ),
  );
const es = JSON.parse(readFileSync('src/assets/i18n/es.json', 'utf8')) as Record<string, unknown>;

const find = (key: string) =>
  key
    .split('.')
    .filter(Boolean)
    .reduce<unknown>((group, name) => (group as Record<string, unknown> | undefined)?.[name], es);

it('the language file has every key that the app uses', () => {
  const groups = Object.keys(es).join('|');
  const keys = files.flatMap((file) => [
    ...file.matchAll(new RegExp(`(?<!\\]=)['"\`]((?:${groups})(?:\\.[\\w-]+)+\\.?)['"\`]`, 'g')),
  ]);
  expect(keys.length).toBeGreaterThan(100);
  // A key that ends with a point, or names a group, is completed by the code.
  expect(keys.map(([, key]) => key).filter((key) => find(key) === undefined)).toEqual([]);
});

it('every picture that the app names is there', () => {
  const pictures = readdirSync('src/assets/img', { recursive: true, encoding: 'utf8' });
  const named = files.flatMap((file) => [...file.matchAll(/(?:\$\{IMAGES\}|assets\/img)\/([\w./-]+\.svg)/g)]);
  expect(named.map(([, name]) => name).filter((name) => !pictures.includes(name))).toEqual([]);
});
