/*
 * Wraps ButtonBase in a fixed pill shape and leaves the colours to the caller, as one paint at
 * rest and one while pressed.
 */
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { PILL } from '@/ui/theme/sizes';

import { ButtonBase, FADED, type ButtonProps, type Paint } from './ButtonBase';

/** The flat shape that `BrandPrimaryButton` and `BrandOutlineButton` share. */
export function PillButton({
  atRest,
  whenPressed,
  ...props
}: ButtonProps & { atRest: Paint; whenPressed: Paint }) {
  // ButtonBase fades a disabled button itself, so only loading is handled here. With both set the
  // opacity is still 0.5, as a later style replaces the earlier one and does not multiply it.
  return (
    <ButtonBase
      {...props}
      look={{
        box: [styles.pill, props.loading && FADED],
        text: styles.title,
        paint: atRest,
        whenPressed,
      }}
    />
  );
}

const styles = StyleSheet.create({
  pill: {
    minHeight: 52,
    marginBottom: 12,
    paddingHorizontal: 16,
    borderWidth: 2,
    borderRadius: PILL,
    alignSelf: 'stretch',
  },
  title: {
    fontFamily: fonts.Anton,
    fontSize: 16,
    lineHeight: 21,
    letterSpacing: 1,
    textTransform: 'uppercase',
  },
});
