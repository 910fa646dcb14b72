/*
 * Draws an icon button with an optional count beside it, and gives the same count to Touchable as
 * its spoken value. It holds no state: the caller supplies the colour and the selected state, and
 * updates them after a tap.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, toGlyph, type IconSource } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { MIN_TARGET } from '@/ui/theme/sizes';

interface Props {
  icon: IconSource;
  label: string;
  /** Hidden when it is 0 or empty. */
  count?: number | string;
  selected?: boolean;
  disabled?: boolean;
  /**
   * Colours both the icon and the count. Being selected does not change it, so a caller that wants
   * a highlight passes both.
   */
  color?: string;
  onPress?: () => void;
}

/** One action under a post: an icon with its count. */
export function ActionButton({ icon, label, count, color = P.ink, onPress, ...state }: Props) {
  // The rest props, selected and disabled, go to Touchable. A count of 3 is drawn as text, while 0
  // gives null instead of a stray zero.
  return (
    <Touchable
      {...state}
      accessibilityLabel={label}
      spoken={count}
      pressedOpacity={0.55}
      onPress={() => onPress?.()}
      style={styles.button}
    >
      <Icon {...toGlyph(icon)} size={23} color={color} />
      {count ? (
        <Typography variant="strong" style={{ color }}>
          {count}
        </Typography>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: MIN_TARGET,
    minHeight: MIN_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 8,
  },
});
