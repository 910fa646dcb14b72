/*
 * Draws one row of a room list, with its picture, name, time and a line of preview, and swipe
 * buttons for pinning, archiving and further options. It holds no state itself: the room comes
 * from the list, while typing, presence and unsent messages come from hooks. Out of these it
 * settles on a single preview, in the order of lock notice, typing and newest message. Presses are
 * handed back to the list together with the room.
 */
import { ChatTab } from '@/chat/core/chatKinds';
import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { useTypers } from '@/chat/core/typing/typers';
import { typingLabel } from '@/chat/core/typing/typingLabel';
import { useIsOnline } from '@/chat/core/useIsOnline';
import { roomIdentity } from '@/chat/embed/roomIdentity';
import { inboxStrings } from '@/chat/inbox/inboxStrings';
import { useUnsent } from '@/chat/room/queue/outbox';
import { roomStrings } from '@/chat/room/roomStrings';
import { useLocale } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useToday } from '@/lib/useToday';
import { Touchable } from '@/ui/buttons/Touchable';
import { hapticLongPress } from '@/ui/haptics';
import { Icon } from '@/ui/icons/Icon';
import { SwipeableRow } from '@/ui/list/SwipeableRow';
import { CountBadge } from '@/ui/marks/CountBadge';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { PIN_ICON } from './PIN_ICON';
import { RoomAvatar } from './RoomAvatar';
import { newestOf, roomPreview, roomTime } from './roomLooks';

type RoomHandler = (room: ChatRoomSummary) => void;

interface Props {
  item: ChatRoomSummary;
  userId: string;
  tab: ChatTab;
  /**
   * Hides the preview and who is typing. Name, time and unread count still show.
   */
  isLocked: boolean;
  onPressChat: RoomHandler;
  onHandlePinPress: RoomHandler;
  /**
   * Called in the archive as well, where the same button takes the room out again.
   */
  onArchievedChat: RoomHandler;
  onMore: RoomHandler;
}

export function NewChatListItem({
  item,
  userId,
  tab,
  isLocked,
  onPressChat,
  onHandlePinPress,
  onArchievedChat,
  onMore,
}: Props) {
  const strings = useStrings();
  const texts = usePack(inboxStrings);
  const typers = useTypers(item.id, userId);
  const { name, avatarUrl, person } = roomIdentity(item, userId, strings);
  const isOnline = useIsOnline(person?.onlineAt);
  // An empty string means that no typing is shown, and lets the preview fall through to the
  // message.
  const typing = isLocked ? '' : typingLabel(typers, strings, item.type === 'GROUP');
  const unsent = useUnsent(item.id);
  const { fwFailedGeneric: notSent } = usePack(roomStrings);
  // Time and preview both come from this one choice, so they belong to the same message.
  const lastMessage = newestOf(unsent, item.lastMessage);
  const time = roomTime(lastMessage?.createdAt, useToday(), useLocale(), strings);
  // Compared by identity, so newestOf has to return the very object that useUnsent gave; a copy
  // would never count as unsent here.
  const isUnsentShown = unsent !== undefined && lastMessage === unsent && !isLocked && !typing;
  // An unsent message is marked in one of two ways, never both: by words before the preview when
  // it is the one previewed, otherwise by the alert icon. In a locked room, or while somebody
  // types, it is the icon.
  const hasOtherUnsent = unsent !== undefined && !isUnsentShown;
  // The lock comes first, so that neither typing nor a message shows through. roomPreview gets a
  // copy of the room that carries the chosen message, as the room's own may be older.
  const preview = isLocked
    ? strings.chatLockedTitle
    : typing || roomPreview({ ...item, lastMessage }, userId, strings);
  const isUnread = item.unseenCount > 0;
  // What a screen reader says for the row, in this order. Entries that are false or empty are
  // dropped before joining, so a read, unpinned room of somebody offline gives just name, preview
  // and time. notSent stands here twice, but at most one of the two applies.
  const spoken = [
    name,
    isOnline && strings.online,
    isUnsentShown && notSent,
    preview,
    time,
    hasOtherUnsent && notSent,
    item.isPinned && texts.pinnedMark,
    isUnread && fill(texts.unreadCount, { count: item.unseenCount }),
  ];

  return (
    <SwipeableRow
      id={item.id}
      startActions={[
        {
          icon: PIN_ICON,
          label: item.isPinned ? strings.unpin : strings.pin,
          tone: 'accent',
          onPress: () => onHandlePinPress(item),
        },
      ]}
      endActions={[
        {
          icon: 'archive',
          label: tab === ChatTab.ARCHIVE ? strings.unArchive : strings.archive,
          tone: 'accent',
          // The label depends on the tab and not on the room.
          onPress: () => onArchievedChat(item),
        },
        { icon: 'more-horizontal', label: strings.more, onPress: () => onMore(item) },
      ]}
    >
      <Touchable
        accessibilityLabel={spoken.filter(Boolean).join(', ')}
        onPress={() => onPressChat(item)}
        onLongPress={() => {
          // The long press leads to the same options as the swipe button, and the buzz tells the
          // finger that it has counted.
          hapticLongPress();
          onMore(item);
        }}
        style={styles.row}
      >
        <RoomAvatar uri={avatarUrl} person={person} isOnline={isOnline} />
        <View style={styles.lines}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <Text style={[styles.time, isUnread && styles.unreadTime]}>{time}</Text>
          </View>
          <View style={styles.line}>
            {isLocked && <Icon name="lock" size={13} color={P.mute} />}
            {isUnsentShown && <Text style={styles.failed}>{notSent}</Text>}
            <Text
              numberOfLines={1}
              style={[styles.preview, isUnread && styles.unreadPreview, typing !== '' && styles.typing]}
            >
              {preview}
            </Text>
            {hasOtherUnsent && <Icon name="alert-circle" size={16} color={P.redText} />}
            {item.isPinned && <Icon {...PIN_ICON} size={16} color={P.mute} />}
            <CountBadge count={item.unseenCount} />
          </View>
        </View>
      </Touchable>
    </SwipeableRow>
  );
}

/**
 * In the style arrays above the later entry wins: typing comes after unreadPreview, so in an
 * unread room it is still italic and red. The flex on name and preview leaves the width they do
 * not get to the time and the marks.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 16, paddingVertical: 11 },
  lines: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flex: 1, fontFamily: fonts.PoppinsSemiBold, fontSize: 15 },
  time: { fontFamily: fonts.Mono, fontSize: 11, color: P.mute },
  unreadTime: { color: P.redText },
  preview: { flex: 1, fontSize: 13, color: P.mute },
  unreadPreview: { fontFamily: fonts.PoppinsMedium, color: P.ink },
  failed: { fontFamily: fonts.PoppinsMedium, fontSize: 13, color: P.redText },
  typing: { fontFamily: fonts.PoppinsItalic, color: P.redText },
});
