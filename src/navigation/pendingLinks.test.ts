/*
 * Runs the link mailbox through waiting, delivery and a change of consumer.
 */
import { setPendingLink, subscribePendingLink } from './pendingLinks';

test('only the last link waits, and only the newest consumer hears of links', () => {
  const [first, second] = [jest.fn(), jest.fn()];
  setPendingLink({ type: 'join', code: 'old' });
  setPendingLink({ type: 'join', code: 'kept' });

  const unsubscribeFirst = subscribePendingLink(first);
  subscribePendingLink(second);
  // `second` has already replaced `first`, so this late unsubscribe must not remove `second`.
  unsubscribeFirst();
  setPendingLink({ type: 'join', code: 'live' });

  expect(first.mock.calls).toEqual([[{ type: 'join', code: 'kept' }]]);
  expect(second.mock.calls).toEqual([[{ type: 'join', code: 'live' }]]);
});
