/*
 * Pins a bar with a name to the top of its parent and fades it in and out with `visible`, which
 * the caller controls. The bar stays mounted in both states so that its opacity can animate, while
 * the text and the touch handling switch at once.
 */
import { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AnimatedView, StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Excludes the status bar: a top inset of 47 gives a bar of 107, with the name centred in the
 * lower 60.
 */
export const NAME_BAR_HEIGHT = 60;

const FADE = { duration: 150 };

/** Takes the cover's place behind the status bar and the top buttons, once the cover has scrolled away. */
export function ScrolledNameBar({ name, visible }: { name: string; visible: boolean }) {
  const { top } = useSafeAreaInsets();
  // A change of `visible` starts from the current opacity, so turning back halfway does not jump.
  const fading = useAnimatedStyle(() => ({ opacity: withTiming(visible ? 1 : 0, FADE) }));

  return (
    <AnimatedView
      aria-hidden
      style={[
        styles.bar,
        { height: top + NAME_BAR_HEIGHT, paddingTop: top },
        !visible && styles.untouchable,
        fading,
      ]}
    >
      {visible && (
        <Typography variant="heading" numberOfLines={1} center>
          {name}
        </Typography>
      )}
    </AnimatedView>
  );
}

/**
 * A bar with no opacity would still catch touches, so `untouchable` lets them through to whatever
 * lies beneath while it is hidden.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    justifyContent: 'center',
    paddingHorizontal: 70,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: P.line,
    backgroundColor: P.bg,
  },
  untouchable: { pointerEvents: 'none' },
});
