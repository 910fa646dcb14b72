/*
 * Draws a row of quick emoji with a plus button at its end and reports taps through the callbacks
 * it is given. It keeps no state of its own: the parent passes the chosen emoji in `current`, and
 * a tap only calls `onPick` or `onMore`, so the highlight moves once the parent renders again with
 * another value.
 */
import { BRAND } from '@/chat/core/BRAND';
import { chatTheme } from '@/chat/core/chatTheme';
import { roomStrings } from '@/chat/room/roomStrings';
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { AnimatedView, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

export const HEART = '❤️';
const QUICK_REACTIONS = ['👍', HEART, '😂', '😮', '😢', '🙏'];

/**
 * `backwards` applies the `from` frame during the delay too; without it a button would show at
 * once, vanish when its animation starts, and then drop in.
 */
const DROP_IN = {
  animationName: {
    from: { opacity: 0, transform: [{ translateY: -12 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  },
  animationDuration: 180,
  animationFillMode: 'backwards' as const,
};

interface Props {
  /**
   * Compared as an exact string, so an emoji from outside the quick list highlights no button.
   */
  current: string | undefined;
  onPick: (emoji: string) => void;
  onMore: () => void;
}

export function ReactionBar({ current, onPick, onMore }: Props) {
  const strings = usePack(roomStrings);
  // The delay grows with the place in the row: the first emoji waits 30, the sixth 30 + 25 * 5 =
  // 155.
  return (
    <View style={styles.bar}>
      {QUICK_REACTIONS.map((emoji, place) => (
        <AnimatedView key={emoji} style={{ ...DROP_IN, animationDelay: 30 + 25 * place }}>
          <Touchable
            selected={emoji === current}
            hitSlop={3}
            onPress={() => onPick(emoji)}
            style={[styles.button, emoji === current && styles.current]}
          >
            <Text style={styles.emoji}>{emoji}</Text>
          </Touchable>
        </AnimatedView>
      ))}
      <Touchable
        aria-label={strings.moreEmoji}
        hitSlop={3}
        onPress={onMore}
        style={[styles.button, styles.more]}
      >
        <Icon name="plus" size={20} color={P.onYellow} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 7,
    borderRadius: 26,
    backgroundColor: chatTheme.sheet,
  },
  button: { width: 38, height: 38, borderRadius: 19, alignItems: 'center', justifyContent: 'center' },
  current: { backgroundColor: 'rgba(250,190,0,0.45)' },
  more: { backgroundColor: BRAND.yellow },
  emoji: { fontSize: 23 },
});
