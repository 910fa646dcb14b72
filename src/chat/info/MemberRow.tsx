/*
 * Draws one group member as a row with picture, name and an admin tag. The member's own row says
 * "you" in place of the username and has no long press, so nobody is offered safety actions
 * against themselves, while a tap opens the profile either way. The divider is a top border, which
 * is why the first row has to leave it out.
 */
import { groupStrings } from '@/chat/groups/groupStrings';
import type { User } from '@/core/user/User';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { openProfile } from '@/social/post/postNavigation';
import { Avatar } from '@/ui/images/Avatar';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

interface Props {
  member: User;
  isMe: boolean;
  isAdmin: boolean;
  isFirst: boolean;
  onLongPress: (member: User) => void;
}

export function MemberRow({ member, isMe, isAdmin, isFirst, onLongPress }: Props) {
  const common = useStrings();
  const strings = usePack(groupStrings);
  return (
    <ListRow
      title={isMe ? common.chatYou : `@${member.username ?? ''}`}
      leading={<Avatar uri={member.avatarUrl} size={40} />}
      trailing={isAdmin && <Tag label={strings.chatAdmin} tone="accent" />}
      onPress={() => openProfile(member.id)}
      onLongPress={isMe ? undefined : () => onLongPress(member)}
      style={!isFirst && styles.divided}
    />
  );
}

const styles = StyleSheet.create({
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: P.line },
});
