/*
 * Gives PillButton the filled colours, with those of the season taking precedence at rest.
 */
import { usePrimaryButtonColors } from '@/config/season/usePrimaryButtonColors';
import { P } from '@/ui/theme/P';

import type { ButtonProps } from './ButtonBase';
import { PillButton } from './PillButton';

/**
 * Constant, since a season changes only the colours at rest; the shift lifts the pill by 2 while
 * it is held.
 */
const PRESSED = {
  box: { backgroundColor: P.yellow, borderColor: P.yellow, transform: [{ translateY: -2 }] },
  ink: P.onYellow,
};

export function BrandPrimaryButton(props: ButtonProps) {
  const skin = usePrimaryButtonColors();
  const atRest = {
    box: { backgroundColor: skin?.bg ?? P.red, borderColor: skin?.border ?? P.red },
    ink: skin?.text ?? P.onRed,
  };
  return <PillButton {...props} atRest={atRest} whenPressed={PRESSED} />;
}
