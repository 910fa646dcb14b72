import type { Locator } from '@playwright/test';
import { noop } from 'es-toolkit';

import { topButton } from '../support/controls.ts';
import type { App } from '../support/driveApp.ts';
import { expect, test } from '../support/fixture.ts';
import { featureGroups } from '../support/routeSamples.ts';
import { breakBackEnd, REFUSALS } from './backEndFaults.ts';
import { MEMBER_FORMS, sendForm, sendInVain, TELLTALE, type Form } from './forms.ts';
import { fillCart } from './payments.ts';
import { readWalletSecret } from './readWalletSecret.ts';
import { isTyping, leave, walk, type Walk } from './steps.ts';
import { tapAnswers } from './tapAnswers.ts';
import { TRACES } from './traces.ts';

const TIMEOUT_PER_PLACE_MS = 30_000;
const WRITES = ['POST', 'PUT', 'PATCH', 'DELETE'];
/** Takes the place of the telltale in what does reach the back end, and so may come back to others. */
const SENT_WORD = 'wombat';
/** The seeded pictures and clips are everybody's: the phone's gallery and the app's samples use them too. */
const SEEDED_MEDIA = /\bseed\/|^[\w-]+\.(jpg|mp4)$/;
/** The app offers everybody these reasons for a refund, and the refunds on record repeat them. */
const REFUND_REASONS = [
  'The product is damaged',
  'I received the wrong product',
  'The shipping never arrived',
];
const KEYS_OF_THE_PHONE = [
  'previewLink',
  'fennik:recentSearches:v1',
  'corvanta.wallet.publicAddress.v1',
  'corvanta.wallet.record.v1',
  '@cvrq_app_config',
];
const SAVED_USERS_KEY = 'cq.accounts.users.v1';

/** What stands under Ava's own id stays too. */
const isKept = (key: string) => KEYS_OF_THE_PHONE.includes(key) || /[:./]1$/.test(key);

/** For what comes up late. A later one may lie over it by now, and is tapped first. */
const tapIfOnTop = (button: Locator) => button.click({ timeout: 2000 }).catch(noop);

const openSwitcher = ({ page }: App) => page.evaluate(() => globalThis.corvanta?.openAccountSwitcher());

interface Handover {
  start: (app: App) => Promise<void>;
  /** Calls `whileSignedOut` if there is a moment at which the phone is nobody's. */
  handOver: (app: App, whileSignedOut: () => Promise<void>) => Promise<void>;
  /** Where Ava's own record may stay. */
  keptKey?: string;
}

/** How the phone passes from Ava to Priya. */
const HANDOVERS: Record<string, Handover> = {
  'a sign-out': {
    start: (app) => app.start(),
    async handOver(app, whileSignedOut) {
      await app.page.evaluate(() => globalThis.corvanta?.signOut());
      await whileSignedOut();
      await app.signIn('priya');
    },
  },
  'a switch': {
    async start(app) {
      await app.start({ member: 'priya' });
      await openSwitcher(app);
      await topButton(app.page, 'Add account').click();
      await app.expectRoute('Login');
      await app.signIn('ava');
    },
    async handOver(app) {
      await openSwitcher(app);
      await topButton(app.page, /^@priya/).click();
      // What still goes out would stop, and what was typed would go, so the app asks about each.
      const leaving = topButton(app.page.getByRole('alertdialog'), 'Leave');
      await app.page.addLocatorHandler(leaving, tapIfOnTop, { noWaitAfter: true });
      await expect(app.page.getByText("You're now using @priya")).toBeVisible();
      await app.page.removeLocatorHandler(leaving);
    },
    keptKey: SAVED_USERS_KEY,
  },
};

/** Runs in the page: its texts, its labels, its pictures' addresses and what stands in its fields. */
function readScreen(): string {
  const details = [...document.querySelectorAll('[aria-label], img, input, textarea')].flatMap((element) => [
    element.ariaLabel,
    element.getAttribute('src'),
    'value' in element ? element.value : '',
  ]);
  return [document.body.textContent, ...details].join('\n');
}

async function visit<Place extends Walk>(
  app: App,
  places: Place[],
  whileOpen: (place: Place) => Promise<unknown>,
) {
  for (const place of places) {
    await walk(app, place);
    await whileOpen(place);
    await leave(app);
  }
}

const withSentWord = (form: Form): Form => ({
  ...form,
  steps: form.steps.map((step) =>
    isTyping(step) ? { ...step, type: step.type.replace(TELLTALE, SENT_WORD) } : step,
  ),
});

for (const group of featureGroups.filter(({ member }) => member === 'ava')) {
  const feature = group.routes[0]?.topic ?? '';
  const routes = group.routes.map(({ name, params }): Walk => ({ route: name, params }));
  const forms = MEMBER_FORMS[feature] ?? [];
  const traces = TRACES[feature] ?? [];

  for (const [way, { start, handOver, keptKey }] of Object.entries(HANDOVERS)) {
    test(`${way} leaves nothing of one member to the next in ${feature}`, async ({ app, page, sandbox }) => {
      test.setTimeout(test.info().timeout + (routes.length + forms.length) * TIMEOUT_PER_PLACE_MS);
      const tap = await tapAnswers(page);
      // These may come up after their screen has gone.
      const latePrompt = topButton(page.getByRole('dialog', { name: /backup phrase/ }), 'Cancel');
      const lateAlert = topButton(page.getByRole('alertdialog'), 'OK');
      await page.addLocatorHandler(latePrompt.or(lateAlert).last(), tapIfOnTop, { noWaitAfter: true });
      await fillCart(sandbox);
      await start(app);

      await test.step('Ava looks around, and leaves drafts and failed sends', async () => {
        await visit(
          app,
          traces.map(({ left }) => left),
          app.idle,
        );
        await visit(app, routes, app.idle);
        await visit(app, forms, async (form) => {
          await app.idle();
          await breakBackEnd(sandbox, REFUSALS['status 500']);
          await sendInVain(page, form);
          await app.idle();
          await sandbox.restore();
        });
      });

      await test.step('she asks and sends more, and the answers are late', async () => {
        tap.heldMethods = WRITES;
        const inReach = forms.filter(({ needsAnswers }) => !needsAnswers);
        await visit(app, inReach.map(withSentWord), (form) => sendForm(page, sandbox, form));
        tap.heldMethods = [...WRITES, 'GET'];
        await visit(app, routes, () => page.evaluate(() => new Promise(requestAnimationFrame)));
      });

      const toldToAva = tap.told;
      const phrase = await readWalletSecret(page, 'mnemonic');
      Object.assign(tap, { told: new Set(), heldMethods: [] });
      await handOver(app, () => tap.release('GET'));
      const sentByAva = (await sandbox.requests()).length;
      await tap.release();

      /** What Priya finds in these places, in the store and in storage, that only Ava has been told. */
      async function findLeaks(walks: Walk[]) {
        const places: [string, string][] = [];
        await visit(app, walks, async ({ route }) => {
          await app.idle();
          places.push([`screen ${route}`, await page.evaluate(readScreen)]);
        });
        places.push([
          'the store',
          await page.evaluate(() => JSON.stringify(globalThis.corvanta?.getState())),
        ]);
        places.push(...(await app.plainStorage()).filter(([key]) => !isKept(key) && key !== keptKey));

        const known = [...tap.told, JSON.stringify(routes)].join('\n');
        const avasOnly = [TELLTALE, phrase, ...toldToAva].filter(
          (text) => !known.includes(text) && !SEEDED_MEDIA.test(text) && !REFUND_REASONS.includes(text),
        );
        return places.flatMap(([place, held]) =>
          avasOnly.filter((text) => held.includes(text)).map((text) => `${place}: ${text}`),
        );
      }

      // Without a back end first: whatever shows then comes from a cache, and nothing is drawn over it.
      await breakBackEnd(sandbox, REFUSALS['status 500']);
      expect(await findLeaks(routes)).toEqual([]);
      await sandbox.restore();
      expect(await findLeaks([...routes, ...traces.flatMap(({ soughtAt }) => soughtAt ?? [])])).toEqual([]);

      const sentAsPriya = (await sandbox.requests())
        .slice(sentByAva)
        .filter(({ headers }) => headers.authorization);
      expect(
        sentAsPriya.filter(({ body, query }) =>
          new RegExp(`${TELLTALE}|${SENT_WORD}`).test(JSON.stringify([body, query])),
        ),
      ).toEqual([]);
    });
  }
}
