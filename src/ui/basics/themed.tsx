import type { ComponentType } from 'react';

import { P } from '@/ui/theme/P';
import { pinkProps } from '@/ui/theme/passes/pinkProps';

/** Lets the pink theme reach a component's inline colours. `defaults` is asked at each draw, after the boot. */
export function themed<Props extends object>(
  name: string,
  Component: ComponentType<Props>,
  defaults?: () => Partial<NoInfer<Props>>,
) {
  function Themed(given: Props) {
    const props = defaults ? { ...defaults(), ...given } : given;
    return <Component {...(P.mode === 'pink' ? pinkProps(props) : props)} />;
  }
  Themed.displayName = name;
  return Themed;
}
