/*
 * Checks the unread counts that the rooms share, and which notifications leave the tray when one
 * room is cleared. The counts live in account stores, so an account change has to empty them
 * together with the set of open rooms.
 */
import { act, renderHook } from '@testing-library/react-native';

import { notifyAccountChange } from '@/lib/accountChange';
import { localNotifications } from '@/platform/localNotifications';
import { device } from '@/testing/device';

import {
  clearChatNotifications,
  dropUnread,
  isRoomOpen,
  markRoomRead,
  reportUnread,
  setRoomOpen,
  useUnreadOthers,
} from './readState';

test('the other rooms count until they are open, read, deleted or another account’s', async () => {
  setRoomOpen('2', true);
  // Room n has n unread. Room 2 is open and counts 0, and room 1 is the one asked about, which
  // leaves 3 + 4 + 5 = 12.
  reportUnread([1, 2, 3, 4, 5].map((count) => ({ id: String(count), unseenCount: count })));
  const { result } = await renderHook(() => useUnreadOthers('1'));
  expect(result.current).toBe(12);

  await act(async () => expect(markRoomRead('3')).toBe(3));
  await act(async () => dropUnread('4'));
  // 12 less the 3 that were read and the 4 that were dropped.
  expect(result.current).toBe(5);

  await act(async () => notifyAccountChange());
  expect([result.current, isRoomOpen('2')]).toEqual([0, false]);
});

test('only the notifications of the room leave the tray', async () => {
  await localNotifications.show({ id: 'by data', channelId: 'chat', data: { type: '8', link: 'group/7' } });
  await localNotifications.show({ id: 'by tag', channelId: 'chat', tag: 'chat_7' });
  await localNotifications.show({ id: 'other', channelId: 'chat', data: { type: '8', link: 'single/70' } });
  // The id is compared whole, so room 70 does not match room 7.
  await clearChatNotifications('7');
  expect(device.notifications.shown.map(({ id }) => id)).toEqual(['other']);
});
