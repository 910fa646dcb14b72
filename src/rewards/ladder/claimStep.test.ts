/*
 * Checks what becomes of a claim that does not simply succeed. A credit whose answer was lost
 * counts as a success, silence from both the claim and the ladder is told as no answer, and a
 * refusal is explained from its body.
 */
import { getV3Onboarding } from '@/rewards/client/getV3Onboarding';
import { getV3Vcvq } from '@/rewards/client/getV3Vcvq';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { claimStep, explainClaimFailure } from './claimStep';

const sandbox = setUpSandbox();
const CLAIM = 'POST me/onboarding/:key/claim';

async function phoneStep() {
  const { steps } = await getV3Onboarding();
  const step = steps.find(({ key }) => key === 'verify_phone');
  if (!step) throw new Error('The ladder lacks the phone step');
  return step;
}

it('credits a reward once, also when the answer is lost', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.run('ladder/claimable', { keys: ['verify_phone'] });
  const { balance = 0 } = await getV3Vcvq();
  await sandbox.lose(CLAIM);
  // The amount is the step's own reward here, since the lost answer carries none.
  expect(await claimStep(await phoneStep())).toBe('20');
  // A rise of exactly 20 shows that the reward was not credited twice.
  expect(await getV3Vcvq()).toMatchObject({ balance: balance + 20 });
  expect(await phoneStep()).toMatchObject({ completed: true, claimable: false });
});

it('knows of no failed claim while neither it nor the ladder is answered', async () => {
  await signInAs(sandbox, 'ava');
  const step = await phoneStep();
  await sandbox.lose(CLAIM);
  // With the ladder silent as well, nothing tells whether the reward was credited, so claimStep
  // throws its UNHEARD error.
  await sandbox.drop('GET me/onboarding', { times: Infinity });
  await claimStep(step).catch((error: unknown) => explainClaimFailure(step, error));
  expect(device.alerts.open.at(-1)?.title).toBe('No answer yet');
});

// The code may stand in message or in error. The last row has both, and there message wins, so its
// text is shown instead of the profile prompt.
test.each([
  [{ message: 'profile_incomplete', missing: { avatar: true } }, 'Manca: foto profilo. Lo aggiungi'],
  [
    { error: 'profile_incomplete', missing: { fullName: 1, username: 1 } },
    'Mancano: nome completo, username.',
  ],
  [{ error: 'profile_incomplete' }, 'Add your name, username and profile photo'],
  [{ error: 'earning_not_enabled' }, 'vCVQ earning launches very soon.'],
  [{ error: 'profile_incomplete', message: 'Not today' }, 'Not today'],
])('a claim refused with %j says "%s"', async (body, text) => {
  await signInAs(sandbox, 'ava');
  const step = await phoneStep();
  // For a 403 the claim's error is rethrown without asking the ladder, so the body reaches
  // explainClaimFailure.
  await sandbox.fail(CLAIM, { status: 403, body });
  await claimStep(step).catch((error: unknown) => explainClaimFailure(step, error));
  expect(device.alerts.open.at(-1)?.message).toContain(text);
});
