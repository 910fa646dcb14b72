/*
 * Leaves the hook while its start still hangs, and checks that this ends no meeting, not even one
 * that the same member has in the same chat.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { useMeeting } from './useMeeting';

const sandbox = setUpSandbox();

it("leaves the member's meeting from another phone open when its own start never arrived, and they left", async () => {
  await signInAs(sandbox, 'ava');
  const lose = await sandbox.stall('POST meeting/start');
  const { unmount } = await renderHook(() => useMeeting({ start: true, conversationId: '510' }), {
    wrapper: onScreen,
  });
  await waitFor(async () => expect(await sandbox.requests('POST meeting/start')).toHaveLength(1));
  await unmount();
  // Started apart from the hook, so the hook has no answer that names it.
  await sandbox.actAs('ava', 'POST', '/api/meeting/start', { conversationId: 510 });
  await lose();
  // A request that must not come cannot be waited for, so a late one gets 300 ms to show itself.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(await sandbox.requests('POST meeting/:id/end')).toEqual([]);
});
