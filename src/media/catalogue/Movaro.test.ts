/*
 * Tests against the sandbox which playbacks Movaro.play frees when the member has too many open.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { Movaro } from './Movaro';

const sandbox = setUpSandbox();

it('frees the screens of films whose end got lost, and none of another phone', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.drop('POST movaro/play/stop', { times: 2 });
  for (const id of ['1', '2']) await Movaro.stop((await Movaro.play(id)).sessionId);
  const { sessionId } = await Movaro.play('3');
  await Movaro.stop(sessionId);

  // These are started past Movaro, so this phone has no note of them and play has nothing to stop.
  for (const id of ['1', '2']) await sandbox.actAs('ava', 'POST', `/api/movaro/titles/${id}/play`);
  await expect(Movaro.play('3')).rejects.toMatchObject({ code: 'MOVARO_TOO_MANY_STREAMS' });
});
