// `npm run bench`: how soon the built app shows itself on a phone-like browser. A figure to read, not a test.
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { fail, installBrowser, installPackages, node, root } from './setup.mjs';

installPackages();
if (process.execPath !== node)
  process.exit(spawnSync(node, ['scripts/bench.mjs'], { cwd: root, stdio: 'inherit' }).status ?? 1);

const runs = 7;
const www = join(root, 'www');
if (!existsSync(join(www, 'index.html'))) fail('There is no build yet. "npm test" makes one; so does "npx ng build".');

const { chromium } = await import('@playwright/test');
const { startSandbox } = await import('../sandbox/server.ts');
const sandbox = await startSandbox({ port: 0, www });
const browser = await chromium.launch({ executablePath: installBrowser() });
const results = [];

for (let run = 0; run < runs; run++) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, serviceWorkers: 'block' });
  const page = await context.newPage();
  const client = await context.newCDPSession(page);
  await client.send('Network.enable');
  await client.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 40,
    downloadThroughput: 1_250_000,
    uploadThroughput: 1_250_000,
  });
  await client.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  let bytes = 0;
  client.on('Network.loadingFinished', (event) => (bytes += event.encodedDataLength));
  await page.addInitScript(() => {
    window.largest = 0;
    new PerformanceObserver((list) => (window.largest = list.getEntries().at(-1).startTime)).observe({
      type: 'largest-contentful-paint',
      buffered: true,
    });
    new MutationObserver((_, observer) => {
      if (!document.querySelector('#auth-login-input-document input')) return;
      window.usable = performance.now();
      observer.disconnect();
    }).observe(document, { childList: true, subtree: true });
  });
  await page.goto(sandbox.url);
  await page.locator('#auth-login-input-document').waitFor();
  const untilUsable = bytes;
  await page.waitForTimeout(1000);
  const first = await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? 0);
  const { largest, usable } = await page.evaluate(() => ({ largest: window.largest, usable: window.usable }));
  results.push({ first, largest, usable, bytes: untilUsable });
  await context.close();
}
await browser.close();
await sandbox.close();

const median = (key) => results.map((result) => result[key]).sort((a, b) => a - b)[Math.floor(runs / 2)];
console.log(`Medians of ${runs} starts (processor 4 times slower, 10 Mbit/s, 40 ms):`);
console.log(`  first paint    ${(median('first') / 1000).toFixed(2)} s`);
console.log(`  largest paint  ${(median('largest') / 1000).toFixed(2)} s`);
console.log(`  form usable    ${(median('usable') / 1000).toFixed(2)} s`);
console.log(`  over the wire  ${Math.round(median('bytes') / 1000)} kB`);
