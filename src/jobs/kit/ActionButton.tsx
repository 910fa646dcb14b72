/*
 * Draws a pill button by handing ButtonBase a fixed shape and the colours of the chosen variant.
 * Other button props pass straight through.
 */
import { ButtonBase, type ButtonProps } from '@/ui/buttons/ButtonBase';
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { CORVIN_BLUE } from './corvinColors';

/**
 * Primary has an edge in its own fill colour, so its border takes the same room as that of the
 * outlined variants.
 */
const VARIANTS = {
  primary: { fill: CORVIN_BLUE, edge: CORVIN_BLUE, ink: P.white },
  secondary: { fill: 'transparent', edge: P.info, ink: P.info },
  neutral: { fill: 'transparent', edge: P.edge, ink: P.ink },
};

/**
 * The title is left out because label supplies it. Label and look are set after the passed props
 * and win over them.
 */
interface Props extends Omit<ButtonProps, 'title'> {
  label: string;
  variant?: keyof typeof VARIANTS;
}

/** The section's pill button. */
export function ActionButton({ label, variant = 'primary', ...props }: Props) {
  const { fill, edge, ink } = VARIANTS[variant];
  return (
    <ButtonBase
      {...props}
      title={label}
      look={{
        box: styles.pill,
        text: styles.label,
        paint: { box: { backgroundColor: fill, borderColor: edge }, ink },
        iconSize: 16,
      }}
    />
  );
}

const styles = StyleSheet.create({
  pill: { minHeight: 44, paddingHorizontal: 18, paddingVertical: 8, borderWidth: 1.5, borderRadius: 24 },
  label: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14, lineHeight: 20 },
});
