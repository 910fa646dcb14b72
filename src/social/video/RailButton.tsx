/*
 * Draws one button of the column beside a feed video: an icon with an optional count below it. The
 * count is shortened in the same way for the eye and for the screen reader, and the remaining
 * props go on to `Touchable`.
 */
import { shortCount } from '@/social/post/shortCount';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { Icon, type Glyph } from '@/ui/icons/Icon';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { fontSizeTxt, horizontalScale } from '@/ui/theme/scaling';

import { overVideo } from './overVideo';

export const RAIL_ICON_SIZE = horizontalScale(30);

interface Props extends Omit<TouchableProps, 'children'> {
  icon: Extract<Glyph, { type: 'Ionicons' }>['name'];
  label: string;
  count?: number;
  color?: string;
}

/**
 * A count of 0, which is also the default, draws no number. The other props are spread last, so a
 * caller's `style` or `hitSlop` replaces the one set here.
 */
export function RailButton({ icon, label, count = 0, color = P.white, ...props }: Props) {
  return (
    <Touchable
      accessibilityLabel={label}
      spoken={count && shortCount(count)}
      hitSlop={10}
      style={styles.button}
      {...props}
    >
      <Icon
        type="Ionicons"
        name={icon}
        size={RAIL_ICON_SIZE}
        color={color}
        style={[overVideo.ink, { color }]}
      />
      {count > 0 && <Text style={[overVideo.ink, styles.count]}>{shortCount(count)}</Text>}
    </Touchable>
  );
}

/**
 * The width of 44 is a minimum, so a long count widens the button and is not cut.
 */
const styles = StyleSheet.create({
  button: { minWidth: 44, alignItems: 'center' },
  count: { fontFamily: fonts.PoppinsSemiBold, fontSize: fontSizeTxt(12), lineHeight: 16 },
});
