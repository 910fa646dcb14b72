/*
 * Sends a row's pin, archive or delete choice to the server and, once it has agreed, brings the
 * list in line. All three go through attempt, and archiving and deleting share takeOut. A change
 * of archive is also announced through archivings, so that a mounted list on the other side can
 * take the row in.
 */
import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { dropUnread } from '@/chat/core/readState';
import { removeRoom, roomChoices } from '@/chat/info/roomChoices';
import { readFailure } from '@/core/http/readFailure';
import { getStrings } from '@/i18n/useStrings';
import type { PagedSource } from '@/lib/usePagedList';
import { toast } from '@/ui/toast';

import { archivings } from './roomListSync';
import { withPin } from './roomRules';

/** What a row can do. Each changes the list as it is when the server has agreed; a refusal leaves it alone. */
export function roomActions(
  { setItems: setRooms, reload }: Pick<PagedSource<ChatRoomSummary>, 'setItems' | 'reload'>,
  isArchive = false,
) {
  // The failure handler is the second argument of then, so it answers for a refused request and
  // not for an error thrown inside onAgreed.
  const attempt = (request: Promise<unknown>, onAgreed: () => void, logTag: string) =>
    void request.then(onAgreed, (error: unknown) => {
      console.warn(logTag, readFailure(error).message);
      toast.show(getStrings().chatSettingFailed);
    });

  function takeOut(roomId: string) {
    // Filters the list as it is at that moment, so quick deletes whose answers overlap do not
    // bring each other's rows back.
    setRooms((rooms) => rooms.filter(({ id }) => id !== roomId));
    dropUnread(roomId);
    // Somebody may have written to it since, which brings it back.
    void reload();
  }

  return {
    togglePin: ({ id, isPinned }: ChatRoomSummary) =>
      attempt(
        roomChoices.pinned.choose(id, !isPinned),
        () => setRooms((rooms) => withPin(rooms, id, !isPinned)),
        'Error pinning room:',
      ),
    // The direction comes from the list and not from the room: outside the archive isArchive is
    // false, so true is sent.
    toggleArchive: (room: ChatRoomSummary) =>
      attempt(
        roomChoices.archived.choose(room.id, !isArchive),
        () => {
          takeOut(room.id);
          archivings.emit({ room, isArchived: !isArchive });
        },
        'Error archieving room chat:',
      ),
    remove: ({ id }: ChatRoomSummary, leaves: boolean) =>
      attempt(removeRoom(id, leaves), () => takeOut(id), 'Error deleting room chat:'),
  };
}

export type RoomActions = ReturnType<typeof roomActions>;
