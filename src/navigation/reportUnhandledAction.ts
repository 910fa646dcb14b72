import type { NavigationAction } from '@react-navigation/native';

import { readRecord, readText } from '@/lib/read';
import { crashReporter } from '@/platform/crashReporter';

import { extraScreens } from './extraScreens';
import { navigate } from './navigate';

/** A move to a route that no navigator holds is reported, and ends on the buyer home. */
export function reportUnhandledAction(action: NavigationAction) {
  const name = readText(readRecord(action.payload).name);
  if (!name) return;

  crashReporter.addBreadcrumb({
    category: 'navigation',
    level: 'warning',
    message: `dangling route: ${name}`,
  });
  crashReporter.captureMessage(`navigationRef.navigate failed: ${name}`, { level: 'warning' });
  if (name !== extraScreens.buyerHome) navigate(extraScreens.buyerHome);
}
