/*
 * Offers what can be done with one room: pin, archive, sort into folders, lock or unlock, and
 * delete or leave. Each choice is handed to the sheet's closeThen, so that a question or the lock
 * gate follows the sheet and does not compete with it. Pinning, archiving and removal go to the
 * actions of the list, while folders and locks are changed from here.
 */
import { useState } from 'react';

import { ChatTab } from '@/chat/core/chatKinds';
import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { lockRoom } from '@/chat/core/lock/lockRoom';
import { RemoveLockGate } from '@/chat/core/lock/RemoveLockGate';
import { roomIdentity } from '@/chat/embed/roomIdentity';
import { type ChatFolder, folderLabel, foldersOfChat } from '@/chat/inbox/folders/ChatFolder';
import { toggleChatInFolder } from '@/chat/inbox/folders/folderEdits';
import { inboxStrings } from '@/chat/inbox/inboxStrings';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import type { useSheet } from '@/ui/overlays/useSheet';

import { PIN_ICON } from './PIN_ICON';
import type { RoomActions } from './roomActions';
import { leavesInsteadOfDeleting } from './roomRules';

interface Props {
  sheet: ReturnType<typeof useSheet>;
  room: ChatRoomSummary;
  userId: string;
  tab: ChatTab;
  isLocked: boolean;
  folders: readonly ChatFolder[];
  actions: RoomActions;
}

export function RoomOptionsSheet({ sheet, room, userId, tab, isLocked, folders, actions }: Props) {
  const strings = useStrings();
  const texts = usePack(inboxStrings);
  // Kept here because the gate is drawn beside the sheet, and opens once the sheet has been told
  // to close.
  const [isRemovingLock, setRemovingLock] = useState(false);
  const { name } = roomIdentity(room, userId, strings);
  const ownFolders = foldersOfChat(folders, room.id);
  // Decides both the words for a group and the flag given to the removal, so that what is asked
  // and what is done agree.
  const leaves = leavesInsteadOfDeleting(room, tab, userId);
  // These are keys of inboxStrings, and the question adds Body to them: leaveGroup goes with
  // leaveGroupBody. A further kind of removal needs both texts.
  const groupRemoval = leaves ? 'leaveGroup' : 'deleteGroup';
  const removal = room.type === 'GROUP' ? groupRemoval : 'deleteChat';
  // Makes a press handler; the action itself does not run until closeThen calls it.
  const after = (action: () => unknown) => () => sheet.closeThen(action);

  // Nothing is removed unless the member agrees. The title serves as the label of the confirming
  // button too, so the button names the deed.
  async function confirmRemoval() {
    const title = texts[removal];
    const message = fill(texts[`${removal}Body`], { name });
    if (
      await confirmAlert({
        title,
        message,
        confirmText: title,
        cancelText: strings.cancel,
        destructive: true,
      })
    )
      actions.remove(room, leaves);
  }

  // The rows for locking and unlocking exclude each other, which is why both are marked as last.
  // With no folders, the list goes straight from archive to lock.
  return (
    <>
      <BrandActionSheet
        {...sheet.props}
        eyebrow={name}
        cancelLabel={strings.cancel}
        danger={
          <BrandSheetRow
            danger
            last
            icon={removal === 'leaveGroup' ? 'log-out' : 'trash-2'}
            label={texts[removal]}
            onPress={after(confirmRemoval)}
          />
        }
      >
        <BrandSheetRow
          icon={PIN_ICON}
          label={room.isPinned ? strings.unpin : strings.pin}
          onPress={after(() => actions.togglePin(room))}
        />
        <BrandSheetRow
          icon="archive"
          label={tab === ChatTab.ARCHIVE ? strings.unArchive : strings.archive}
          onPress={after(() => actions.toggleArchive(room))}
        />
        {folders.map((folder) => {
          // Chooses only the icon and the words. The call is the same both ways, so foldersOfChat
          // has to agree with what toggleChatInFolder will do.
          const isIn = ownFolders.includes(folder.id);
          return (
            <BrandSheetRow
              key={folder.id}
              icon={isIn ? 'folder-minus' : 'folder-plus'}
              label={fill(isIn ? texts.removeFromFolder : texts.addToFolder, { name: folderLabel(folder) })}
              onPress={after(() => toggleChatInFolder(folder.id, room.id))}
            />
          );
        })}
        {isLocked ? (
          <BrandSheetRow
            last
            icon="unlock"
            label={strings.chatRemoveLock}
            onPress={after(() => setRemovingLock(true))}
          />
        ) : (
          <BrandSheetRow
            last
            icon="lock"
            label={strings.chatLockPrompt}
            onPress={after(() => lockRoom(room.id))}
          />
        )}
      </BrandActionSheet>
      {isRemovingLock && <RemoveLockGate roomId={room.id} onClose={() => setRemovingLock(false)} />}
    </>
  );
}
