/*
 * Runs a host's requests against a sandbox in which answers or whole requests can be made to fail,
 * and checks that an act already done is not reported as failed.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import {
  endMeeting,
  getMeeting,
  lockMeeting,
  muteInMeeting,
  removeFromMeeting,
  setRecording,
  startMeeting,
} from './meetingApi';

const sandbox = setUpSandbox();

it('counts what a host has done as done when only the answer got lost', async () => {
  await signInAs(sandbox, 'ava');
  const { meeting } = await startMeeting('510');
  const { id, code } = meeting;
  for (const member of ['liam', 'diego']) await sandbox.run('meetings/guest', { code, member });
  for (const act of ['lock', 'mute', 'record/start', 'remove', 'end'])
    await sandbox.lose(`POST meeting/:code/${act}`);

  await lockMeeting(id, true);
  await muteInMeeting(id);
  // Settled by reading the meeting back instead of sending again, which the count at the end holds
  // to one request.
  await setRecording(meeting, true);
  await removeFromMeeting(id, '2');
  expect(await getMeeting(code)).toMatchObject({ locked: true, recording: 'starting', participants: 1 });

  // This time the recording has not stopped, so reading the meeting back cannot settle it and the
  // failure stands.
  await sandbox.drop('POST meeting/:code/record/stop');
  await expect(setRecording(meeting, false)).rejects.toThrow();
  await endMeeting(id);
  // A second film would begin.
  expect(await sandbox.requests('POST meeting/:code/record/start')).toHaveLength(1);
});
