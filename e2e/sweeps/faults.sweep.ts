import { test } from '../support/fixture.ts';
import { sampleGroups } from '../support/routeSamples.ts';
import { breakBackEnd, FAULTS } from './backEndFaults.ts';
import { expectSettled } from './expectSettled.ts';

const TIMEOUT_PER_VISIT_MS = 15_000;

for (const { title, member, routes } of sampleGroups) {
  test(`survives a broken back end in ${title}`, async ({ app, page, sandbox }) => {
    test.setTimeout(test.info().timeout + routes.length * Object.keys(FAULTS).length * TIMEOUT_PER_VISIT_MS);
    await page.clock.install();
    await app.start({ member });

    for (const [trouble, fault] of Object.entries(FAULTS)) {
      await breakBackEnd(sandbox, fault);

      for (const { name, params } of routes) {
        await test.step(`${name} with ${trouble}`, async () => {
          await app.open(name, params);
          await app.idle();
          await expectSettled(page);
          await app.home();
        });
      }
    }
  });
}
