import { BRAND } from '@/chat/core/BRAND';
import { chatTheme } from '@/chat/core/chatTheme';
import type { Room } from '@/chat/room/createRoom';
import { roomStrings } from '@/chat/room/roomStrings';
import { plainMentions } from '@/core/format/mentions';
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, Text } from '@/ui/primitives';

function Bar({ icon, text, onPress }: { icon: IconName; text: string; onPress: () => void }) {
  return (
    <Touchable aria-label={text} onPress={onPress} style={styles.bar}>
      <Icon name={icon} size={16} color={BRAND.red} />
      <Text numberOfLines={1} style={styles.text}>
        {text}
      </Text>
      <Icon name="chevron-right" size={16} color={chatTheme.mute} />
    </Touchable>
  );
}

export function PinnedBar({ room: { roomId, extras } }: { room: Room }) {
  const strings = usePack(roomStrings);
  const page = useStore(extras.state, ({ pinned }) => pinned);
  if (!page?.pagination.total) return null;

  return (
    <Bar
      icon="bookmark"
      text={[`${page.pagination.total} ${strings.pinned}`, plainMentions(page.list[0]?.content)]
        .filter(Boolean)
        .join(' · ')}
      onPress={() =>
        navigate(screens.pinnedMessage, {
          pinedMessages: page,
          idRoom: roomId,
          callback: () => void extras.reloadPinned(),
        })
      }
    />
  );
}

export function ScheduledBar({ room: { extras, subject, panel } }: { room: Room }) {
  const strings = usePack(roomStrings);
  const count = useStore(extras.state, ({ scheduledCount }) => scheduledCount);
  const isEditing = useStore(subject, (about) => about?.mode === 'edit');
  if (count === 0 || isEditing) return null;

  return (
    <Bar
      icon="clock"
      text={count === 1 ? strings.scheduledOne : `${count} ${strings.scheduledMany}`}
      onPress={() => panel.set({ kind: 'scheduled' })}
    />
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: chatTheme.theirsBorder,
    backgroundColor: chatTheme.composer,
  },
  text: { flex: 1, fontSize: 13, color: chatTheme.text },
});
