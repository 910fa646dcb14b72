/*
 * Gives PillButton the outlined colours: only a border at rest, and a dark fill with yellow ink
 * while pressed.
 */
import { P } from '@/ui/theme/P';

import type { ButtonProps } from './ButtonBase';
import { PillButton } from './PillButton';

const AT_REST = { box: { borderColor: P.edge }, ink: P.ink };
const PRESSED = { box: { borderColor: P.edge, backgroundColor: P.inkBg }, ink: P.yellow };

export function BrandOutlineButton(props: ButtonProps) {
  return <PillButton {...props} atRest={AT_REST} whenPressed={PRESSED} />;
}
