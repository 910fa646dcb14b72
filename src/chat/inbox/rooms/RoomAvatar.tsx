import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { PresenceDot } from '@/chat/inbox/PresenceDot';
import { useStoryUsers } from '@/social/stories/rings/storyUsers';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const SIZE = 52;

interface Props {
  uri?: string;
  /** The member whom the picture shows, when it is not a group's or a store's. */
  person?: ChatRoomSummary['otherUser'];
  isOnline: boolean;
}

export function RoomAvatar({ uri, person, isOnline }: Props) {
  const storyUsers = useStoryUsers();
  return (
    <View>
      <Avatar
        uri={uri}
        size={SIZE}
        standIn={person ? 'user' : 'group'}
        style={person && storyUsers.has(person.id) ? styles.storyRing : styles.edge}
      />
      {isOnline && <PresenceDot />}
    </View>
  );
}

const styles = StyleSheet.create({
  edge: { borderWidth: 1, borderColor: P.line },
  // Without a radius of its own, the theme would give so thick a border a card's corners.
  storyRing: { borderWidth: 2.5, borderRadius: SIZE / 2, borderColor: P.red },
});
