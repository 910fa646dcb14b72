/*
 * Checks what a chat read does to a count request that is under way. The clock is held by hand, so
 * that request and read are exactly 0 or 1 ms apart.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { store } from './store';
import { getUnseenCountChat, noteChatRead } from './unseenChat';

const sandbox = setUpSandbox();

afterEach(() => jest.restoreAllMocks());

test.each([
  ['at the very start is counted in', 0, 4],
  ['while the request ran drops the answer', 1, 0],
])('a chat read %s', async (_name, readAfterMs, expected) => {
  await signInAs(sandbox);
  await sandbox.answer('conversation/unseen-count', { data: 4 });
  const startedAt = Date.now();
  const now = jest.spyOn(Date, 'now').mockReturnValue(startedAt);

  // Not awaited yet, so that the read is noted before the answer is handled.
  const refresh = store.dispatch(getUnseenCountChat());
  now.mockReturnValue(startedAt + readAfterMs);
  noteChatRead();
  await refresh;
  expect(store.getState().appReducer.unseenChat).toBe(expected);
});
