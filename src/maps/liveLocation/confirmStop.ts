/*
 * Asks before it ends a live location, then stops the share together with the member's others in
 * the same conversation.
 */
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';

import { isLive } from './LiveShare';
import { liveState, sharesIn } from './liveShares';
import { stopSharing } from './liveSharing';
import { liveStrings } from './liveStrings';

/** With what else the member shares in that chat: another one, begun for more time, would go on showing them there. */
function withOthersThere(messageId: string): string[] {
  const state = liveState.get();
  const share = state.shares.get(messageId);
  const there = share ? sharesIn(state, share.conversationId) : [];
  // For a share that is not in the table `there` is empty, so only the given message is stopped.
  const others = there.filter((other) => other.userId === share?.userId && isLive(other));
  // The share itself is usually among the others, and the set keeps it from being stopped twice.
  return [...new Set([messageId, ...others.map((other) => other.messageId)])];
}

export async function confirmStop(messageId: string): Promise<void> {
  const { llvStopConfirm, llvStop, llvStopError } = getPack(liveStrings);
  const isSure = await confirmAlert({
    title: llvStopConfirm,
    confirmText: llvStop,
    cancelText: getStrings().cancel,
    destructive: true,
  });
  // The shares are looked up after the answer, so one begun while the question stood open is
  // included. However many stops fail, one alert appears.
  if (isSure)
    await Promise.all(withOthersThere(messageId).map((id) => stopSharing(id))).catch(() =>
      showAlert({ title: llvStopError }),
    );
}
