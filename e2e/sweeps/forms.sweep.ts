/*
 * Puts the forms through two kinds of trouble. The first test types, breaks the back end, submits,
 * and after a refusal looks for the typed text; it keeps one app running through the forms of a
 * group. The second gives a form its own test and starts from a fresh sandbox for each slow-line
 * fault.
 */
import type { App } from '../support/driveApp.ts';
import { expect, test } from '../support/fixture.ts';
import { sampledRoutes } from '../support/routeSamples.ts';
import { breakBackEnd, FAULTS, REFUSALS } from './backEndFaults.ts';
import { expectSettled } from './expectSettled.ts';
import { MEMBER_FORMS, readUnsent, sendInVain, SPECIAL_FORMS, VISITOR_FORMS, type Form } from './forms.ts';
import { fillCart } from './payments.ts';
import { SLOW_LINE_FAULTS } from './slowLine.ts';
import { isTyping, leave, take, walk } from './steps.ts';

/**
 * Keeps what stands before the first slash, so a topic 'a/b' gives 'a', and a route without a
 * sample gives 'app'.
 */
const featureOf = (route: string) =>
  sampledRoutes.find(({ name }) => name === route)?.topic.replace(/\/.*/, '') ?? 'app';

const TIMEOUT_PER_FORM_MS = 60_000;

const GROUPS = [
  ...Object.entries(MEMBER_FORMS).map(([title, forms]) => ({ title, forms, member: 'ava' })),
  ...Object.entries(SPECIAL_FORMS).map(([member, forms]) => ({
    title: forms.map(({ title }) => title).join(', '),
    forms,
    member,
  })),
  { title: 'sign-in', forms: VISITOR_FORMS, member: null },
];

/**
 * Goes back first, then on to where the text is kept, and only then reads. Search words are left
 * out, as they are not part of what is sent.
 */
async function expectTypingKept(app: App, { steps, keptAt, back = [] }: Form) {
  for (const step of back) await take(app.page, step);
  if (keptAt) await walk(app, keptAt);
  for (const { type, isSearch } of steps.filter(isTyping))
    if (!isSearch) await expect.poll(() => app.page.evaluate(readUnsent)).toContain(type);
}

for (const { title, forms, member } of GROUPS) {
  test(`keeps what was typed in ${title} when the back end is broken`, async ({ app, page, sandbox }) => {
    test.setTimeout(test.info().timeout + forms.length * TIMEOUT_PER_FORM_MS);
    await fillCart(sandbox);
    await page.clock.install();
    await app.start({ member });

    for (const form of forms) {
      for (const [trouble, fault] of Object.entries(FAULTS)) {
        await test.step(`${form.title} with ${trouble}`, async () => {
          await walk(app, form);
          await app.idle();
          // Broken only now, because the walk to the form needs answers.
          await breakBackEnd(sandbox, fault);
          await sendInVain(page, form);
          await app.idle();
          await expectSettled(page);
          // While its photo is drawn and shrunk, a story asks for nothing, and is on its way all the same.
          await expect(page.locator('input[aria-disabled="true"]:visible')).toHaveCount(0);
          // Any other answer says that the work is done, and the form may take its word.
          if (trouble in REFUSALS) await expectTypingKept(app, form);
          // Mended before leaving, so that the next fault finds the way to the form open again.
          await sandbox.restore();
          await leave(app);
        });
      }
    }
  });
}

for (const { title: group, forms, member } of GROUPS) {
  for (const form of forms) {
    const feature = group in MEMBER_FORMS ? group : featureOf(form.route);

    test(`${form.title} in ${feature} loses and doubles nothing on a slow line`, async ({
      app,
      page,
      sandbox,
    }) => {
      for (const [fault, find] of Object.entries(SLOW_LINE_FAULTS)) {
        await test.step(fault, async () => {
          // What was made under the previous fault would otherwise still be there and be counted
          // again.
          await sandbox.reset();
          await fillCart(sandbox);
          await app.start({ member });
          expect.soft(await find({ app, page, sandbox }, form), fault).toEqual([]);
        });
      }
    });
  }
}
