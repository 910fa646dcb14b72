/*
 * Draws the row of folder chips above a list of chats, and the sheet in which a folder is edited.
 * A tap passes the folder's id to the parent, which owns the selection. A long press opens the
 * editor on that folder, and the plus chip opens it for a new one.
 */
import { useState } from 'react';

import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { usePack } from '@/i18n/usePack';
import { ChipRow } from '@/ui/list/ChipRow';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';

import { type ChatFolder, folderLabel, MAX_FOLDERS } from './ChatFolder';
import { FolderChip } from './FolderChip';
import { FolderEditModal, type FurtherRooms } from './FolderEditModal';
import { folderStrings } from './folderStrings';

interface Props {
  folders: readonly ChatFolder[];
  /** The rooms that the editor offers. */
  rooms: readonly ChatRoomSummary[];
  /** Brings older ones, once the member has come to the end. */
  further?: FurtherRooms;
  /**
   * Null stands for all chats.
   */
  selected: string | null;
  onSelect: (folderId: string | null) => void;
  savedLabel: string;
  /**
   * Without it, the chip for the saved messages is left out.
   */
  onOpenSaved?: () => void;
}

export function ChatFolderBar({
  folders,
  rooms,
  further,
  selected,
  onSelect,
  savedLabel,
  onOpenSaved,
}: Props) {
  const strings = usePack(folderStrings);
  const editor = useSheet();
  // Undefined while a new folder is made, which also decides the sheet's title. It holds the
  // folder as it was at the long press and does not follow later news.
  const [edited, setEdited] = useState<ChatFolder>();

  function edit(folder?: ChatFolder) {
    setEdited(folder);
    editor.open();
  }

  // Deleting the selected folder goes back to all chats. With "work" selected, deleting "family"
  // leaves the selection alone.
  function onDeleted() {
    if (edited?.id === selected) onSelect(null);
    editor.close();
  }

  return (
    <>
      <ChipRow align="start">
        {onOpenSaved && <FolderChip isRed icon="bookmark" label={savedLabel} onPress={() => onOpenSaved()} />}
        <FolderChip label={strings.all} selected={selected === null} onPress={() => onSelect(null)} />
        {folders.map((folder) => (
          <FolderChip
            key={folder.id}
            label={folderLabel(folder)}
            selected={selected === folder.id}
            onPress={() => onSelect(folder.id)}
            onLongPress={() => edit(folder)}
          />
        ))}
        <FolderChip
          icon="plus"
          accessibilityLabel={strings.newFolder}
          disabled={folders.length >= MAX_FOLDERS}
          onPress={() => edit()}
        />
      </ChipRow>
      <Sheet
        {...editor.props}
        title={edited ? strings.editFolder : strings.newFolder}
        scroll={false}
        height={640}
      >
        <FolderEditModal
          folder={edited}
          rooms={rooms}
          further={further}
          onClose={editor.close}
          onDeleted={onDeleted}
        />
      </Sheet>
    </>
  );
}
