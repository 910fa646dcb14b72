/*
 * Hands its own arguments on to Playwright, once a browser and a current web build exist.
 */
import { ensureChromium } from './lib/chromium.ts';
import { run, step } from './lib/run.ts';
import { ensureWebBuild } from './lib/webBuild.ts';

await ensureChromium();
await ensureWebBuild();
step('Browser tests');
await run('playwright', ['test', ...process.argv.slice(2)]);
