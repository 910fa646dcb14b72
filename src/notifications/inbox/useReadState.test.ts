/*
 * Mounts the inbox load together with its read state, on a sandbox with a slow server, and checks
 * that a stream of pushes does not keep the list from becoming ready.
 */
import { act, renderHook } from '@testing-library/react-native';
import { delay } from 'es-toolkit';

import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { useLoad } from '@/lib/useLoad';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { fetchInbox } from './fetchInbox';
import { useReadState } from './useReadState';

const sandbox = setUpSandbox();

it('lists the notifications also while pushes come faster than the line answers', async () => {
  await signInAs(sandbox);
  await sandbox.delay('GET notification', 300, { times: Infinity });
  const { result } = await renderHook(
    () => {
      const list = useLoad(['inbox'], () => fetchInbox('all', 10));
      useReadState(list);
      return list;
    },
    { wrapper: onScreen },
  );
  // Pushes come every 100 ms while an answer takes 300 ms, so a load that each push started over
  // would not finish during the loop.
  await act(async () => {
    for (let push = 0; push < 15; push++) {
      emitForegroundPush({ type: '8', link: 'group/511' });
      await delay(100);
    }
  });
  expect(result.current.status).toBe('ready');
  await settle(sandbox);
});
