/*
 * Checks that an answer which arrives late does not overwrite what the app has learned since. Each
 * entry of READS names a request, how to ask it, and what happens while its first answer is held
 * back: a change in the app, a second answer, or both. One test body plays every entry and
 * compares what the app holds before and after the late answer is let go.
 */
import { waitFor } from '@testing-library/react-native';

import { store } from '@/core/store/store';
import { getUnseenCountChat, noteChatRead } from '@/core/store/unseenChat';
import { noteNotificationsSeen, refreshUnseenNotifications } from '@/core/store/unseenNotifications';
import { getUserBalances } from '@/money/banking/balanceThunks';
import { getMyCreator, notifyFansChanged } from '@/social/fans/fansCache';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();
const { dispatch, getState } = store;

interface Read {
  target: string;
  ask: () => Promise<unknown>;
  /** Made while the first answer is on its way. */
  change?: () => void;
  /** What the app has by now. */
  held: () => unknown;
  older: unknown;
  /** The answer to the next question. Unset, the change is all that the app hears of. */
  newer?: unknown;
  /**
   * Expected twice: while the older answer is still held, and after it has come in.
   */
  shown: unknown;
}

const READS: Record<string, Read> = {
  'the unread chats': {
    target: 'GET conversation/unseen-count',
    ask: () => dispatch(getUnseenCountChat()),
    held: () => getState().appReducer.unseenChat,
    older: { data: 2 },
    newer: { data: 3 },
    shown: 3,
  },
  'the unread chats after one was read': {
    target: 'GET conversation/unseen-count',
    ask: () => dispatch(getUnseenCountChat()),
    change: noteChatRead,
    held: () => getState().appReducer.unseenChat,
    older: { data: 2 },
    shown: 0,
  },
  'the unread notifications after they were seen': {
    target: 'GET notification',
    ask: refreshUnseenNotifications,
    change: noteNotificationsSeen,
    held: () => getState().notificationReducer.notificationList.unRead,
    older: { data: { unRead: 2 } },
    shown: 0,
  },
  balances: {
    target: 'GET user/balances',
    ask: () => dispatch(getUserBalances()),
    held: () => getState().bankingReducer.userBalances,
    older: { data: [{ token: 'QVR', amount: 80 }] },
    newer: { data: [{ token: 'QVR', amount: 30 }] },
    shown: [{ token: 'QVR', amount: 30 }],
  },
  'a creator who was approved meanwhile': {
    target: 'GET fans/me/creator',
    ask: getMyCreator,
    change: notifyFansChanged,
    held: getMyCreator,
    older: { data: { status: 'pending' } },
    newer: { data: { status: 'active' } },
    shown: expect.objectContaining({ status: 'active' }),
  },
};

it.each(Object.entries(READS))(
  '%s: an earlier answer that comes late changes nothing',
  async (_name, { target, ask, change, held, older, newer, shown }) => {
    await signInAs(sandbox, 'maya');
    await sandbox.answer(target, older);
    const release = await sandbox.holdAnswer(target);
    // Not awaited, because it cannot finish before the release below.
    const first = ask();
    // The first question must have reached the server before anything changes, or its answer would
    // not be an older one.
    await waitFor(async () => expect(await sandbox.requests(target)).toHaveLength(1));
    change?.();
    if (newer) {
      await sandbox.answer(target, newer);
      await ask();
    }
    // For the unread chats this is 3 already, while the 2 is still on its way. The await also
    // serves entries whose held returns a promise.
    expect(await held()).toEqual(shown);
    await release();
    // The app must be through with the late answer before the second look, or the check would
    // prove nothing.
    await first;
    expect(await held()).toEqual(shown);
  },
);
