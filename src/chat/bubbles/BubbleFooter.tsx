/*
 * Draws the small line at the end of a bubble: the edited mark, the star, the time and, on the
 * member's own messages, the state of delivery. The same values are joined into one label, so a
 * screen reader meets a single group instead of loose icons. `placement` picks both the position
 * and the ink.
 */
import { type ChatMessage, isEdited } from '@/chat/core/ChatMessage';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { bubbleStrings } from './bubbleStrings';

/**
 * The keys also name the texts in `bubbleStrings`, so a new state needs an icon here and a text
 * there.
 */
const DELIVERY_ICONS = {
  sending: 'time-outline',
  failed: 'alert-circle',
  sent: 'checkmark',
  seen: 'checkmark-done',
} as const;

interface Props {
  message: ChatMessage;
  mine: boolean;
  starred: boolean;
  seen: boolean;
  color: string;
  placement: 'text' | 'caption' | 'media' | 'sticker';
  /** A screen reader's way to what a long press opens. */
  onOpenActions: () => void;
}

export function BubbleFooter({ message, mine, starred, seen, color, placement, onOpenActions }: Props) {
  const strings = usePack(bubbleStrings);
  // Over a picture or sticker the footer lies on a dark pill, so the ink is white and `color` goes
  // unused.
  const floats = placement === 'media' || placement === 'sticker';
  const ink = floats ? P.white : color;
  const time = message.createdAt && localDate(message.createdAt).format('HH:mm');
  // A local status outweighs `seen`: a message marked `failed` shows the alert even if `seen` is
  // true. With no local status it counts as sent at least.
  const delivery = message.localStatus ?? (seen ? 'seen' : 'sent');
  const edited = isEdited(message) && strings.edited;

  return (
    <View
      accessible
      role="group"
      aria-label={[time, edited, starred && strings.starred, mine && strings[delivery]]
        .filter(Boolean)
        .join(', ')}
      accessibilityActions={[{ name: 'longpress', label: strings.actions }]}
      onAccessibilityAction={onOpenActions}
      style={[styles.footer, floats && styles.pill, styles[placement]]}
    >
      {edited && <Text style={[styles.time, { color: ink }]}>{edited}</Text>}
      {starred && <Icon type="Ionicons" name="star" size={11} color={ink} />}
      <Text style={[styles.time, { color: ink }]}>{time}</Text>
      {mine && <Icon type="Ionicons" name={DELIVERY_ICONS[delivery]} size={14} color={ink} />}
    </View>
  );
}

/**
 * Each placement has an entry of its own name, looked up as `styles[placement]`. It comes after
 * `pill` in the list, which lets `sticker` darken the background from 0.45 to 0.6.
 */
const styles = StyleSheet.create({
  footer: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 3 },
  pill: {
    position: 'absolute',
    paddingHorizontal: 7,
    paddingVertical: 1,
    borderRadius: 10,
    backgroundColor: 'rgba(0,0,0,0.45)',
    pointerEvents: 'none',
  },
  text: { marginTop: 1 },
  caption: { marginEnd: 8, marginBottom: 2 },
  media: { end: 9, bottom: 9 },
  sticker: { end: 2, bottom: 2, backgroundColor: 'rgba(0,0,0,0.6)' },
  time: { fontSize: 11 },
});
