/*
 * Wraps a screen in an error boundary of its own and passes its props through; `label` names it in
 * crash reports.
 */
import type { ComponentType } from 'react';

import { ScreenErrorBoundary } from './ScreenErrorBoundary';

export function withScreenErrorBoundary<Props extends object>(Screen: ComponentType<Props>, label?: string) {
  function Guarded(props: Props) {
    return (
      <ScreenErrorBoundary label={label}>
        <Screen {...props} />
      </ScreenErrorBoundary>
    );
  }
  Guarded.displayName = `withScreenErrorBoundary(${label ?? Screen.displayName ?? 'Screen'})`;
  return Guarded;
}
