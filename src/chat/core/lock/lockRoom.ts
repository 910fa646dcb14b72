/*
 * Asks for biometrics before it marks a room as locked. A prompt that answers false changes
 * nothing. On null the app PIN has to serve instead: a toast says so, or says that locking is
 * unavailable when no PIN exists.
 */
import { promptBiometric } from '@/accounts/lock/promptBiometric';
import { getSecurityPin } from '@/core/storage/appLock';
import { getStrings } from '@/i18n/useStrings';
import { toast } from '@/ui/toast';

import { setRoomLocked } from './lockedRooms';

/** Locks a chat, provided that the member has a way to open it again. */
export async function lockRoom(roomId: string): Promise<void> {
  const strings = getStrings();
  const passed = await promptBiometric(strings.chatLockPrompt);
  if (passed === false) return;
  if (passed === null) {
    const hasPin = Boolean(await getSecurityPin());
    toast.show(hasPin ? strings.chatLockNoBiometric : strings.chatLockUnavailable, toast.LONG);
    if (!hasPin) return;
  }
  await setRoomLocked(roomId, true).catch(() => toast.show(strings.chatSettingFailed));
}
