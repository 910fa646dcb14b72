/*
 * Draws one room of the folder editor as a row with a checkbox. It keeps no state: the editor says
 * whether the room is picked and hears of each change.
 */
import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { useStrings } from '@/i18n/useStrings';
import { Avatar } from '@/ui/images/Avatar';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  room: ChatRoomSummary;
  isPicked: boolean;
  onChange: (isPicked: boolean) => void;
}

export function FolderRoomRow({ room: { name, avatarUrl, otherUser }, isPicked, onChange }: Props) {
  const strings = useStrings();
  const label =
    name ??
    otherUser?.fullName ??
    otherUser?.name ??
    (otherUser?.username ? `@${otherUser.username}` : strings.chat);
  return (
    <Checkbox label={label} checked={isPicked} onChange={onChange} style={styles.row}>
      <Avatar uri={avatarUrl ?? otherUser?.avatarUrl} size={36} />
      <Typography numberOfLines={1} style={styles.name}>
        {label}
      </Typography>
    </Checkbox>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', paddingVertical: 6 },
  name: { flexShrink: 1 },
});
