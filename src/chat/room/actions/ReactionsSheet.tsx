/*
 * Lists who reacted to a message and with what, one row for each entry of its `reactions`, which
 * are keyed by user id. Names and pictures come from the room's history store. The member's own
 * row alone can be tapped: the sheet closes, then `react` gets the same emoji again, which it
 * takes as a removal.
 */
import type { ChatMessage } from '@/chat/core/ChatMessage';
import type { Room } from '@/chat/room/createRoom';
import { roomStrings } from '@/chat/room/roomStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { Avatar } from '@/ui/images/Avatar';
import { Sheet } from '@/ui/overlays/Sheet';
import { useMountedSheet } from '@/ui/overlays/useMountedSheet';
import { StyleSheet, Text } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';

import { react } from './messageActions';

export function ReactionsSheet({ room, message }: { room: Room; message: ChatMessage }) {
  const { chatYou } = useStrings();
  const strings = usePack(roomStrings);
  const sheet = useMountedSheet(room.closePanel);
  const { detail, messages } = useStore(room.history.state);
  // Whoever has left is still known by what they wrote.
  const people = [...(detail?.userList ?? []), ...messages.map(({ sender }) => sender)];

  return (
    <Sheet {...sheet.props} title={strings.chatReactions}>
      {Object.entries(message.reactions ?? {}).map(([userId, emoji]) => {
        // The user list is searched before the senders. An entry without a username is passed
        // over, so a later one with the same id can still give the name; if none does, the row
        // says `strings.someone`.
        const person = people.find((one) => one?.id === userId && one.username);
        const isMine = userId === room.meId;
        return (
          <ListRow
            key={userId}
            leading={<Avatar uri={person?.avatarUrl} size={40} />}
            title={isMine ? chatYou : person ? `@${person.username}` : strings.someone}
            subtitle={isMine ? strings.chatTapToRemove : undefined}
            trailing={<Text style={styles.emoji}>{emoji}</Text>}
            onPress={isMine ? () => sheet.closeThen(() => react(room, message, emoji)) : undefined}
          />
        );
      })}
    </Sheet>
  );
}

const styles = StyleSheet.create({ emoji: { fontSize: 24 } });
