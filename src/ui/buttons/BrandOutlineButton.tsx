import { P } from '@/ui/theme/P';

import { PillButton, type PillButtonProps } from './PillButton';

const AT_REST = { box: { borderColor: P.edge }, ink: P.ink };
const PRESSED = { box: { borderColor: P.edge, backgroundColor: P.inkBg }, ink: P.yellow };

export function BrandOutlineButton(props: PillButtonProps) {
  return <PillButton {...props} atRest={AT_REST} whenPressed={PRESSED} />;
}
