/*
 * Checks a start that gets no answer: it is entered by its card in the chat, or rejects when the
 * chat cannot be read.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { startMeetingOnce } from './startMeetingOnce';

const sandbox = setUpSandbox();

it('enters the meeting that it has started when only the answer was lost', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.lose('POST meeting/start');
  const { meeting } = await startMeetingOnce('510', 'Plans');
  expect(meeting).toMatchObject({ title: 'Plans', isHost: true });
  // One request means that the meeting was joined, not started again.
  expect(await sandbox.requests('POST meeting/start')).toHaveLength(1);

  await sandbox.drop('POST meeting/start');
  await sandbox.fail('GET conversation/*');
  await expect(startMeetingOnce('510')).rejects.toThrow();
});
