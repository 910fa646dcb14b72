/*
 * Wraps the chat's lock gate in a modal and lifts the room's lock once the gate reports an unlock.
 * Going back or dismissing the modal leaves the lock as it was.
 */
import { useStrings } from '@/i18n/useStrings';
import { Modal } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { ChatLockGate } from './ChatLockGate';
import { setRoomLocked } from './lockedRooms';

/** Removing a lock takes the same proof as opening the chat. */
export function RemoveLockGate({ roomId, onClose }: { roomId: string; onClose: () => void }) {
  const strings = useStrings();

  function removeLock() {
    // Closes before the write has settled, so a failure can only show as a toast.
    onClose();
    setRoomLocked(roomId, false).catch(() => toast.show(strings.chatSettingFailed));
  }

  return (
    <Modal transparent aria-label={strings.chatRemoveLock} animationType="fade" onRequestClose={onClose}>
      <ChatLockGate strings={strings} onUnlock={removeLock} onBack={onClose} />
    </Modal>
  );
}
