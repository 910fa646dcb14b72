/*
 * Draws a heart, or the member's emoji in its place, and turns a tap or a long press into a call
 * to the owner. It holds no reaction itself: what is drawn follows from `liked` and `mine`. A long
 * press measures where the heart is, opens the picker there as a sheet, and passes the outcome of
 * a pick to onReact.
 */
import { useRef } from 'react';
import type { ViewInstance } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { postStrings } from '@/social/post/postStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { hapticLongPress } from '@/ui/haptics';
import { Icon } from '@/ui/icons/Icon';
import { useOpenSheet } from '@/ui/overlays/SheetHost';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { MIN_TARGET } from '@/ui/theme/sizes';

import { EmojiPicker } from './EmojiPicker';
import { HEART, reactionAfterPick } from './PostEmojiState';

const LONG_PRESS_MS = 300;

interface Props {
  liked: boolean;
  mine: string | null;
  onPress: () => void;
  /** Offers the reactions on a long press. Null goes back to a plain like. */
  onReact?: (emoji: string | null) => void;
}

export function LikeButton({ liked, mine, onPress, onReact }: Props) {
  const strings = usePack(postStrings);
  const heart = useRef<ViewInstance>(null);
  const openSheet = useOpenSheet();

  // The position arrives in a callback, so the sheet opens only once the heart has been measured.
  // If the ref is empty, the haptic still plays and nothing opens. The sheet keeps `mine` as it
  // was at the press, so the highlighted cell and the result of the pick go by the same value.
  function openPicker() {
    hapticLongPress();
    heart.current?.measureInWindow((x, y) =>
      openSheet(({ close, props }) => (
        <EmojiPicker
          {...props}
          anchor={{ x, y }}
          mine={mine}
          onPick={(emoji) => {
            // The sheet is told to close before the owner hears of the pick. With 🔥 as `mine`,
            // picking 🔥 passes null, and picking 😂 passes 😂.
            close();
            onReact?.(reactionAfterPick(mine, emoji));
          }}
        />
      )),
    );
  }

  return (
    <View ref={heart} collapsable={false}>
      <Touchable
        accessibilityLabel={strings.like}
        selected={liked}
        pressedOpacity={0.55}
        delayLongPress={LONG_PRESS_MS}
        onPress={() => onPress()}
        onLongPress={onReact && openPicker}
        style={styles.button}
      >
        {mine && mine !== HEART ? (
          <Text allowFontScaling={false} style={styles.reaction}>
            {mine}
          </Text>
        ) : (
          <Icon
            type="Ionicons"
            name={liked ? 'heart' : 'heart-outline'}
            size={27}
            color={liked ? P.red : P.ink}
          />
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { width: MIN_TARGET, height: MIN_TARGET, alignItems: 'center', justifyContent: 'center' },
  reaction: { fontSize: 22, lineHeight: 28 },
});
