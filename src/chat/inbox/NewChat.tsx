/*
 * Draws the list of one-to-one chats, with a bar of folders that narrows it and a sheet for
 * starting a chat with someone. One room source feeds the list, the folder editor and the shortcut
 * to the saved messages, so a room that openChatWith adds shows up in the list by itself. The
 * hooks run before the check of isCurrent, so a tab in the background keeps its rooms and its
 * chosen folder while it draws nothing.
 */
import { useState } from 'react';

import { AdSlot } from '@/ads/embed/AdSlot';
import { getSavedConversation } from '@/chat/core/chatApi';
import { ChatEmpty } from '@/chat/core/ChatEmpty';
import { ChatTab } from '@/chat/core/chatKinds';
import { blockErrorText } from '@/chat/embed/blockErrorText';
import { fetchPrivateRoom } from '@/chat/embed/roomsApi';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { createLatest } from '@/lib/createLatest';
import { useSubmit } from '@/lib/useSubmit';
import { watchScreen } from '@/navigation/watchScreen';
import { ChatStatusStrip } from '@/social/stories/rings/ChatStatusStrip';
import { useSheet } from '@/ui/overlays/useSheet';
import { toast } from '@/ui/toast';

import { ChatFab } from './ChatFab';
import { filterRoomsByFolder } from './folders/ChatFolder';
import { ChatFolderBar } from './folders/ChatFolderBar';
import { useChatFolders } from './folders/folderStore';
import { inboxStrings } from './inboxStrings';
import { openRoom } from './rooms/openRoom';
import { RoomList } from './rooms/RoomList';
import { useRoomList } from './rooms/useRoomList';
import { CreateChatBottomSheet } from './sheets/CreateChatBottomSheet';
import type { TabProps } from './TabProps';

export function NewChat({ isCurrent, search }: TabProps) {
  const strings = useStrings();
  const texts = usePack(inboxStrings);
  const folders = useChatFolders();
  const [folderId, setFolderId] = useState<string | null>(null);
  // Looked up on each render rather than stored. When the chosen folder is deleted, even on
  // another phone, this turns undefined, and the tab falls back to all chats with the "all" chip
  // selected.
  const folder = folders.find(({ id }) => id === folderId);
  const rooms = useRoomList(ChatTab.MESSAGE, isCurrent, search !== '' || folder !== undefined);
  const people = useSheet();
  // Handed over as an initialiser, so one instance lasts as long as the component. With a new one
  // on each render, closePeople could not cancel a pick begun earlier.
  const [picks] = useState(createLatest);
  const [pickedId, setPickedId] = useState<string>();
  // The saved conversation stays out of the list and the folder editor, as the bar has its own
  // chip for it. The lookup in savedMessages therefore goes through rooms.items, not this.
  const chats = rooms.items.filter(({ isSaved }) => !isSaved);

  const savedMessages = useSubmit(
    async () => {
      // Taken before the await, so a slow answer does not open the room over a screen that the
      // member has moved on to.
      const isStillHere = watchScreen();
      const room = rooms.items.find(({ isSaved }) => isSaved) ?? (await getSavedConversation());
      if (room && isStillHere()) openRoom(room);
    },
    () => toast.show(strings.somethingWrong),
  );

  /** The chat with whom was tapped last opens, unless the member has closed the sheet. */
  async function openChatWith(userId: string) {
    const signal = picks.begin();
    setPickedId(userId);
    try {
      const room = await fetchPrivateRoom(userId);
      if (signal.aborted) return;
      if (!room) return people.close();
      // A room already listed keeps its place: with 7 and 9 in the list, 9 changes nothing, while
      // 12 gives 12, 7, 9.
      rooms.setItems((list) => (list.some(({ id }) => id === room.id) ? list : [room, ...list]));
      people.closeThen(() => openRoom(room));
    } catch (error) {
      if (!signal.aborted) toast.show(blockErrorText(error, strings) ?? strings.somethingWrong, toast.LONG);
    } finally {
      // Only the newest pick clears the busy mark. After a tap on A and then on B, the end of A
      // must leave B marked.
      if (!signal.aborted) setPickedId(undefined);
    }
  }

  // Cancelling makes the signal of a running pick aborted, so its late answer neither opens a room
  // nor shows an error.
  function closePeople() {
    picks.cancel();
    setPickedId(undefined);
    people.close();
  }

  if (!isCurrent) return null;
  return (
    <>
      <RoomList
        tab={ChatTab.MESSAGE}
        source={rooms}
        rooms={filterRoomsByFolder(chats, folder)}
        folders={folders}
        search={search}
        header={
          <>
            {!search && <ChatStatusStrip />}
            <ChatFolderBar
              folders={folders}
              rooms={chats}
              further={rooms}
              selected={folder?.id ?? null}
              onSelect={setFolderId}
              savedLabel={texts.chatSaved}
              onOpenSaved={folder || search ? undefined : savedMessages.submit}
            />
            <AdSlot placement="chat_list" variant="row" />
          </>
        }
        empty={
          <ChatEmpty
            title={texts.chatEmptyChatsTitle}
            subtitle={texts.chatEmptyChatsSub}
            cta={texts.chatNewChat}
            onPress={people.open}
          />
        }
      />
      <ChatFab icon="plus" label={texts.chatNewChat} onPress={people.open} />
      <CreateChatBottomSheet
        {...people.props}
        busyId={pickedId}
        onClose={closePeople}
        onHandleCreateChat={({ item }) => void openChatWith(item.id)}
      />
    </>
  );
}
