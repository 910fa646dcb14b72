import type { Page } from '@playwright/test';

import type { SampledRoute } from '../../src/testing/routeSamples.ts';
import type { App } from '../support/driveApp.ts';
import { expect, test } from '../support/fixture.ts';
import { sampledRoutes } from '../support/routeSamples.ts';

const BACK_END = /\/(api|market|rewards)\//;
/** Shorter texts turn up in unrelated places by chance. */
const MIN_TELLING_LENGTH = 15;
const TIMEOUT_PER_ROUTE_MS = 20_000;
/** Records that belong to the phone, or that stand under the first member's own id. */
const KEPT_KEYS = /^previewLink$|^app_?config|[:.]1$/i;

const features = Map.groupBy(
  sampledRoutes.filter(({ member }) => member === 'ava'),
  ({ topic }) => topic.split('/')[0] ?? topic,
);

function textsIn(value: unknown): string[] {
  if (typeof value === 'string') return value.length >= MIN_TELLING_LENGTH ? [value] : [];
  return typeof value === 'object' && value !== null ? Object.values(value).flatMap(textsIn) : [];
}

/** Stands between the app and the back end: notes what each answer told, and can hold answers back. */
async function tapAnswers(page: Page) {
  const tap = { told: new Set<string>(), gate: Promise.resolve() };
  await page.context().route(BACK_END, async (route) => {
    const { told, gate } = tap;
    try {
      const response = await route.fetch();
      if (response.ok()) for (const text of textsIn(await response.json().catch(() => null))) told.add(text);
      if (route.request().method() === 'GET') await gate;
      await route.fulfill({ response });
    } catch {
      // The screen that asked has gone, and took its request with it.
    }
  });
  return tap;
}

async function visit(app: App, routes: SampledRoute[], whileOpen: (name: string) => Promise<unknown>) {
  for (const { name, params } of routes) {
    await app.open(name, params);
    await whileOpen(name);
    await app.home();
  }
}

for (const [feature, routes] of features) {
  test(`leaves nothing of one member to the next in ${feature}`, async ({ app, page }) => {
    test.setTimeout(test.info().timeout + routes.length * TIMEOUT_PER_ROUTE_MS);
    const tap = await tapAnswers(page);
    await app.start({ member: 'ava' });
    await visit(app, routes, app.idle);

    const lateAnswers = Promise.withResolvers<void>();
    tap.gate = lateAnswers.promise;
    await visit(app, routes, () => page.evaluate(() => new Promise(requestAnimationFrame)));
    const toldToAva = tap.told;

    Object.assign(tap, { told: new Set(), gate: Promise.resolve() });
    await page.evaluate(() => globalThis.corvanta?.signOut());
    await app.signIn('priya');
    lateAnswers.resolve();

    const places: [string, string][] = [];
    await visit(app, routes, async (name) => {
      await app.idle();
      places.push([`screen ${name}`, (await page.textContent('body')) ?? '']);
    });
    places.push(['the store', await page.evaluate(() => JSON.stringify(globalThis.corvanta?.getState()))]);
    places.push(...(await app.plainStorage()).filter(([key]) => !KEPT_KEYS.test(key)));

    const known = [...tap.told, JSON.stringify(routes)].join('\n');
    const avasOnly = [...toldToAva].filter((text) => !known.includes(text));
    expect(
      places.flatMap(([place, held]) =>
        avasOnly.filter((text) => held.includes(text)).map((text) => `${place}: ${text}`),
      ),
    ).toEqual([]);
  });
}
