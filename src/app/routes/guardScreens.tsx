import type { ReactElement } from 'react';

import { ScreenErrorBoundary } from '@/ui/errors/ScreenErrorBoundary';

/** A navigator's `screenLayout`: gives each screen an error boundary of its own, labelled with its route. */
export function guardScreens({ route, children }: { route: { name: string }; children: ReactElement }) {
  return <ScreenErrorBoundary label={route.name}>{children}</ScreenErrorBoundary>;
}
