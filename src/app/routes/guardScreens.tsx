import type { ReactElement } from 'react';

import { ScreenNews } from '@/app/push/ScreenNews';
import { ScreenErrorBoundary } from '@/ui/errors/ScreenErrorBoundary';
import { SheetHost } from '@/ui/overlays/SheetHost';

/** A navigator's `screenLayout`: gives each screen an error boundary, labelled with its route, news of its topic, and a host for sheets. */
export function guardScreens({ route, children }: { route: { name: string }; children: ReactElement }) {
  return (
    <ScreenErrorBoundary label={route.name}>
      <ScreenNews name={route.name}>
        <SheetHost>{children}</SheetHost>
      </ScreenNews>
    </ScreenErrorBoundary>
  );
}
