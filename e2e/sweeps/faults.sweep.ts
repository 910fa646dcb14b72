import type { SandboxControls } from '../../sandbox/controls/client.ts';
import { test } from '../support/fixture.ts';
import { sampleGroups } from '../support/routeSamples.ts';
import { expectSettled } from './expectSettled.ts';

const BACK_ENDS = ['/api/*', '/market/*', '/rewards/*', '/ext/*'];
const ALWAYS = { times: Infinity };
const TIMEOUT_PER_VISIT_MS = 15_000;

const FAULTS: Record<string, (sandbox: SandboxControls, target: string) => Promise<void>> = {
  'status 500': (sandbox, target) => sandbox.fail(target, ALWAYS),
  'a dropped connection': (sandbox, target) => sandbox.drop(target, ALWAYS),
  'an answer of null': (sandbox, target) => sandbox.answer(target, null, ALWAYS),
  'an empty answer': (sandbox, target) => sandbox.answer(target, {}, ALWAYS),
  'members of the wrong type': (sandbox, target) => sandbox.scramble(target, ALWAYS),
};

for (const { title, member, routes } of sampleGroups) {
  test(`survives a broken back end in ${title}`, async ({ app, page, sandbox }) => {
    test.setTimeout(test.info().timeout + routes.length * Object.keys(FAULTS).length * TIMEOUT_PER_VISIT_MS);
    await page.clock.install();
    await app.start({ member });

    for (const [fault, breakBackEnd] of Object.entries(FAULTS)) {
      await sandbox.restore();
      for (const target of BACK_ENDS) await breakBackEnd(sandbox, target);

      for (const { name, params } of routes) {
        await test.step(`${name} with ${fault}`, async () => {
          await app.open(name, params);
          await app.idle();
          await expectSettled(page);
          await app.home();
        });
      }
    }
  });
}
