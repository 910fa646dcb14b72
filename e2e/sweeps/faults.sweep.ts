/*
 * Opens the sampled screens of a group under one fault after another and expects them to come to
 * rest on something visible. One app start serves the whole group, so a visit ends at home before
 * the next begins.
 */
import { test } from '../support/fixture.ts';
import { sampleGroups } from '../support/routeSamples.ts';
import { breakBackEnd, FAULTS, REFUSALS } from './backEndFaults.ts';
import { expectSettled } from './expectSettled.ts';

const TIMEOUT_PER_VISIT_MS = 15_000;
/** What these call empty is kept on the phone, or waits for the member's choice. */
const EMPTY_BY_THEMSELVES = [
  'CorvEatCheckout',
  'CorvEatHome',
  'CorvNewsGroupChat',
  'CorvNewsGroups',
  'CreateGroup',
  'ReportSuccessPage',
  'PinnedMessage (of a shop chat)',
  'WalletBackupMnemonic (to see it again)',
];

for (const { title, member, routes } of sampleGroups) {
  test(`survives a broken back end in ${title}`, async ({ app, page, sandbox }) => {
    // Three routes under four faults add 3 × 4 × 15 s, or 180 s, to the configured timeout.
    test.setTimeout(test.info().timeout + routes.length * Object.keys(FAULTS).length * TIMEOUT_PER_VISIT_MS);
    // Installed before the app starts, so that its timers run on the clock that expectSettled
    // moves forward.
    await page.clock.install();
    await app.start({ member });

    for (const [trouble, fault] of Object.entries(FAULTS)) {
      await breakBackEnd(sandbox, fault);

      for (const { name, title, params } of routes) {
        await test.step(`${title} with ${trouble}`, async () => {
          await app.open(name, params);
          await app.idle();
          await expectSettled(page, {
            mayBeEmpty:
              !(trouble in REFUSALS) || [name, title].some((own) => EMPTY_BY_THEMSELVES.includes(own)),
          });
          await app.home();
        });
      }
    }
  });
}
