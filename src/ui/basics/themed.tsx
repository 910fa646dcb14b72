import type { ComponentType, ReactNode } from 'react';

import { P } from '@/ui/theme/P';
import { pinkProps } from '@/ui/theme/passes/pinkProps';

import { Announcement, wordsIn } from './Announcement';

/**
 * Lets the pink theme reach a component's inline colours, and has a screen reader say what comes as an alert or a status. `defaults`
 * is asked at each draw, after the boot.
 */
export function themed<Props extends object>(
  name: string,
  Component: ComponentType<Props>,
  defaults?: (given: NoInfer<Props>) => Partial<NoInfer<Props>> | undefined,
) {
  function Themed(given: Props) {
    const own = defaults?.(given);
    const props = own ? { ...own, ...given } : given;
    const drawn = <Component {...(P.mode === 'pink' ? pinkProps(props) : props)} />;
    const { role, children, ...said }: { role?: unknown; children?: ReactNode; 'aria-label'?: string } =
      given;
    if (role !== 'alert' && role !== 'status') return drawn;
    return (
      <>
        <Announcement text={said['aria-label'] ?? wordsIn(children)} />
        {drawn}
      </>
    );
  }
  Themed.displayName = name;
  return Themed;
}
