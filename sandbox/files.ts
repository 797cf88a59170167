import { existsSync, readFileSync, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { brotliCompressSync } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
};

/** The policy that the README asks of a deployment's host. Here one host is all of them. */
const [, policy = ''] =
  readFileSync(new URL('../README.md', import.meta.url), 'utf8').match(/Content-Security-Policy: (.+)/) ?? [];
const POLICY = policy.replace(/ <[^>]+>/g, '');

const compressed = new Map<string, Buffer>();

/** Serves the built app, as a web server of a deployment would: compressed, and with its page for every path. */
export function serveFile(www: string, path: string, request: IncomingMessage, response: ServerResponse): void {
  const wanted = join(www, normalize(path));
  const isFile = wanted.startsWith(www) && existsSync(wanted) && statSync(wanted).isFile();
  const file = isFile ? wanted : join(www, 'index.html');
  if (!existsSync(file) || (!isFile && extname(path))) {
    response.writeHead(404).end();
    return;
  }
  const isHashed = /-[A-Za-z0-9_-]{8}\.(js|css)$/.test(file);
  response.setHeader('Content-Security-Policy', POLICY);
  response.setHeader('Content-Type', TYPES[extname(file)] ?? 'application/octet-stream');
  response.setHeader('Cache-Control', isHashed ? 'public, max-age=31536000, immutable' : 'no-cache');
  if (!request.headers['accept-encoding']?.includes('br')) {
    response.end(readFileSync(file));
    return;
  }
  const version = `${file} ${statSync(file).mtimeMs}`;
  if (!compressed.has(version)) compressed.set(version, brotliCompressSync(readFileSync(file)));
  response.setHeader('Content-Encoding', 'br');
  response.end(compressed.get(version));
}
