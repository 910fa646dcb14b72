/*
 * Takes pictures of app screens in a phone-sized browser, against a sandbox of its own. The
 * arguments select sampled routes, which are grouped by member so that routes of the same member
 * can share one start of the app. Each route is opened, left to settle, tapped as asked and saved
 * under shots/. At the end come the paths that the sandbox did not know.
 */
import { setTimeout as delay } from 'node:timers/promises';
import { parseArgs } from 'node:util';

import { chromium } from '@playwright/test';

import { driveApp } from '../e2e/support/driveApp.ts';
import { launchOptions, PHONE } from '../e2e/support/phone.ts';
import { sampledRoutes } from '../e2e/support/routeSamples.ts';
import { watchPage } from '../e2e/support/watchPage.ts';
import { createSandboxControls } from '../sandbox/controls/client.ts';
import { startSandbox } from '../sandbox/server.ts';
import { ensureChromium } from './lib/chromium.ts';
import { fail } from './lib/run.ts';
import { ensureWebBuild, WEB_BUILD_DIR } from './lib/webBuild.ts';

const USAGE =
  'Usage: npm run shot -- <Route | topic folder | all>... [--theme pink] [--lang ar] [--letters SCALE] [--width POINTS] [--height POINTS] [--member NAME] [--params JSON] [--tap LABEL]...';
const ANIMATION_MS = 700;

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    theme: { type: 'string', default: 'dark' },
    lang: { type: 'string', default: 'en' },
    letters: { type: 'string' },
    width: { type: 'string' },
    height: { type: 'string' },
    member: { type: 'string' },
    params: { type: 'string' },
    tap: { type: 'string', multiple: true, default: [] },
  },
});
if (positionals.length === 0) fail(USAGE);

const targets = positionals.flatMap((wanted) => {
  // The slashes make a folder match by whole names: for the topic social/feed, "social" and
  // "social/feed" match, but "soc" does not.
  const matches = sampledRoutes.filter(
    ({ name, topic }) => [name, 'all'].includes(wanted) || `${topic}/`.startsWith(`${wanted}/`),
  );
  return matches.length > 0 ? matches : fail(`No route or topic "${wanted}" has a sample.\n${USAGE}`);
});
const theme = values.theme === 'pink' ? 'pink' : 'dark';

await ensureChromium();
await ensureWebBuild();
const sandbox = await startSandbox({ staticDir: WEB_BUILD_DIR, isTest: true });
const browser = await chromium.launch(launchOptions());
const viewport = {
  width: Number(values.width ?? PHONE.viewport.width),
  height: Number(values.height ?? PHONE.viewport.height),
};
const page = await browser.newPage({ ...PHONE, viewport, reducedMotion: 'reduce' });
const app = driveApp(page, sandbox.url);
watchPage(page, ({ kind, text }) => console.error(`  ${kind}: ${text.slice(0, 600)}`));

async function settle() {
  // A page that stays busy is still pictured: the failure is printed, not thrown.
  await app.idle().catch(() => console.error('  Requests are still under way.'));
  await delay(ANIMATION_MS);
}

for (const [member, routes] of Map.groupBy(targets, (route) => values.member ?? route.member)) {
  const start = () => app.start({ member, theme, lang: values.lang, fontScale: Number(values.letters) });
  await start();
  for (const { name, title, params } of routes) {
    // Params from the command line replace the sample's own, for every route chosen.
    await app.open(name, values.params ? (JSON.parse(values.params) as object) : params);
    await settle();
    for (const label of values.tap) {
      // Hidden matches are left out. Of several visible ones, the last in document order is
      // clicked, because Playwright refuses a click on more than one element.
      await page
        .getByLabel(label)
        .or(page.getByText(label))
        .filter({ visible: true })
        .last()
        .click({ timeout: 5000 });
      await settle();
    }
    // An option that was not given becomes [], which flat() removes, so it leaves no empty part in
    // the name. A route titled Feed in the dark theme and in English, after a tap on "Log in",
    // gives shots/Feed-dark-en-Log_in.png.
    const file = `shots/${[title, theme, values.lang, values.width ?? [], values.letters ?? [], ...values.tap]
      .flat()
      .join('-')
      .replaceAll(/[^\w-]/g, '_')}.png`;
    await page.screenshot({ path: file });
    console.log(file);
    // An alert outlives the screen that raised it, and would lie over every later picture.
    await ((await page.getByRole('alertdialog').count()) > 0 ? start() : app.home());
  }
}

// The sandbox itself answers this, so it has to come before the close below.
for (const unknown of await createSandboxControls(sandbox.url).unknownPaths())
  console.error(`  unknown to the sandbox: ${unknown}`);
await browser.close();
await sandbox.close();
