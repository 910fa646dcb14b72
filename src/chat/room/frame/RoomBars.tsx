/*
 * Draws the strips for a room's pinned and scheduled messages, each of which vanishes when it has
 * nothing to tell. Both read the room's extras through a store, so a reload or patch there redraws
 * them without any call from here.
 */
import type { Room } from '@/chat/room/createRoom';
import { roomStrings } from '@/chat/room/roomStrings';
import { dotted } from '@/core/format/dotted';
import { plainMentions } from '@/core/format/mentions';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import { RoomBar } from './RoomBar';

export function PinnedBar({ room: { roomId, isGroup, extras } }: { room: Room }) {
  const strings = usePack(roomStrings);
  const page = useStore(extras.state, ({ pinned }) => pinned);
  // Covers a page that has not loaded as well as a total of 0.
  if (!page?.pagination.total) return null;

  return (
    <RoomBar
      icon="bookmark"
      text={dotted(
        fill(strings.pinnedCount, { n: page.pagination.total }),
        plainMentions(page.list[0]?.content),
      )}
      onPress={() =>
        navigate(screens.pinnedMessage, {
          pinedMessages: page,
          idRoom: roomId,
          isGroup,
          // The screen gets the page as it was at the tap, so the strip learns of later changes
          // through this reload.
          callback: () => void extras.reloadPinned(),
        })
      }
    />
  );
}

export function ScheduledBar({ room: { extras, draft, panel } }: { room: Room }) {
  const strings = usePack(roomStrings);
  const count = useStore(extras.state, ({ scheduledCount }) => scheduledCount);
  // While a sent message is being edited the strip stays away, whatever the count.
  const isEditing = useStore(draft.subject, (about) => about?.mode === 'edit');
  if (count === 0 || isEditing) return null;

  return (
    <RoomBar
      icon="clock"
      text={count === 1 ? strings.scheduledOne : `${count} ${strings.scheduledMany}`}
      onPress={() => panel.set({ kind: 'scheduled' })}
    />
  );
}
