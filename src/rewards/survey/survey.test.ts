/*
 * Tests the survey calls and readers against the sandbox: the path from fetching through
 * completeness to the credited reward, the tolerance for unfamiliar data, and the wording of
 * errors.
 */
import { getV3Vcvq } from '@/rewards/client/getV3Vcvq';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { fetchSurvey, isComplete, problemOf, sendSurvey } from './survey';

const sandbox = setUpSandbox();

it('takes one answer from each member, and credits its reward', async () => {
  await signInAs(sandbox, 'ava');
  const { balance = 0 } = await getV3Vcvq();
  const { questions, canAnswer, reward } = await fetchSurvey('en');
  expect({ canAnswer, reward }).toEqual({ canAnswer: true, reward: 50 });

  // The 0 is a full answer, since isComplete asks for a number and not for a truthy value. An
  // empty list of options is not one.
  const answers = { use: ['use1'], ease: 5, speed: 4, trust: 3, recommend: 0 };
  expect(isComplete(questions, { ...answers, use: [] })).toBe(false);
  expect(isComplete(questions, answers)).toBe(true);

  expect(await sendSurvey(answers, 'en')).toBe(50);
  // The balance is read again from the server, so the reward must really have been added and not
  // just reported.
  expect((await getV3Vcvq()).balance).toBe(balance + 50);
  expect(await fetchSurvey('en')).toMatchObject({ canAnswer: false, reason: 'already_answered' });
});

it('asks a question of an unknown kind in words, and keeps the ids of options as they came', async () => {
  await signInAs(sandbox, 'ava');
  // The first id must stay the number 3, as it is sent back unchanged. The second option has no
  // label and is shown by its id.
  const options = [{ id: 3, label: 'Three' }, { id: 'four' }];
  await sandbox.answer('GET survey/current', {
    questions: [{ id: 7, type: 'slider', text: 'How?', options }],
  });
  expect((await fetchSurvey('en')).questions).toMatchObject([
    { id: '7', type: 'text', options: [{ id: 3 }, { id: 'four', label: 'four' }] },
  ]);
});

it('names every complaint of the server', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.fail('POST survey/current', { status: 400, body: { message: ['one', 'two'] } });
  // The catch turns the rejection into a value, so problemOf gets the error itself. The list in
  // the body is joined with commas.
  expect(problemOf(await sendSurvey({}, 'en').catch((error: unknown) => error))).toBe('one, two');
});
