/*
 * Lists the room's members whose names fit the mention being typed, and hands the tapped one to
 * onSelect as id and name.
 */
import type { Room } from '@/chat/room/createRoom';
import type { MentionField } from '@/components/mentions/useMentionField';
import { matcherFor } from '@/lib/matcherFor';
import { useStore } from '@/lib/useStore';
import { Avatar } from '@/ui/images/Avatar';
import { ScrollView, StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';

const MAX_SUGGESTIONS = 20;

interface Props {
  room: Room;
  keyword: string | undefined;
  onSelect: MentionField['pick'];
}

export function MentionSuggestions({ room: { history, meId }, keyword, onSelect }: Props) {
  // Members are missing until the room's detail is there, and the list is then empty.
  const members = useStore(history.state, ({ detail }) => detail?.userList);
  // Undefined means that no mention is being typed. An empty keyword goes on to the matcher.
  if (keyword === undefined) return null;
  const fits = matcherFor(keyword);
  // The cut to MAX_SUGGESTIONS comes after this filter, so a fitting name far down the member list
  // is still found.
  const offered = members?.filter(({ id, username }) => id !== meId && username && fits(username));

  return (
    <ScrollView keyboardShouldPersistTaps="always" style={styles.list}>
      {offered?.slice(0, MAX_SUGGESTIONS).map(({ id, username = '', avatarUrl }) => (
        <ListRow
          key={id}
          title={username}
          leading={<Avatar uri={avatarUrl} size={32} />}
          onPress={() => onSelect({ id, name: username })}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { maxHeight: 190, paddingHorizontal: 16 } });
