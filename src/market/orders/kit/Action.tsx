/*
 * Draws a pill button in one of three colour schemes, leaving the press handling and the rest of
 * its behaviour to ButtonBase.
 */
import { ButtonBase, type ButtonProps } from '@/ui/buttons/ButtonBase';
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

const EMPHASES = {
  plain: { box: { backgroundColor: P.surface, borderColor: P.edge }, ink: P.ink },
  primary: { box: { backgroundColor: P.inkBg, borderColor: P.edge }, ink: P.yellow },
  danger: { box: { backgroundColor: P.surface, borderColor: P.redText }, ink: P.redText },
};

interface Props extends ButtonProps {
  emphasis?: keyof typeof EMPHASES;
}

/** One of the pill buttons at the foot of an order's card. */
export function Action({ emphasis = 'plain', ...props }: Props) {
  // The order around the spread matters: a caller may replace hitSlop, but not look. With the 40
  // points of minimum height, 4 above and 4 below give a touch area of 48.
  return (
    <ButtonBase
      hitSlop={{ top: 4, bottom: 4 }}
      {...props}
      look={{ box: styles.box, text: styles.title, paint: EMPHASES[emphasis], iconSize: 15 }}
    />
  );
}

const styles = StyleSheet.create({
  box: {
    flexGrow: 1,
    minHeight: 40,
    gap: 6,
    paddingHorizontal: 14,
    borderWidth: 2,
    borderRadius: 999,
  },
  title: {
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 12,
    lineHeight: 18,
    letterSpacing: 0.4,
    textTransform: 'uppercase',
  },
});
