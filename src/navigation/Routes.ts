import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import type { TabWithStack } from './routeLayout';
import type { RouteName } from './RouteParams';

export interface RouteDefinition {
  /** Loads the screen on first use. A screen takes no props: it calls `useRouteParams`. */
  load: () => Promise<ComponentType>;
  /** The tab inside which the screen opens, under the tab bar, while that tab is showing. */
  stack?: TabWithStack;
  options?: NativeStackNavigationOptions;
  /** Nobody may learn that a member was here: analytics knows nothing of the screen. */
  isSecret?: boolean;
}

/**
 * What a topic's `routes.ts` exports:
 *
 *     export const routes: Routes = {
 *       [screens.PostDetail]: { load: async () => (await import('./PostDetail')).PostDetail },
 *     };
 *
 * A route belongs to the signed-in stack unless `routeLayout.ts` places it elsewhere.
 */
export type Routes = Partial<Record<RouteName, RouteDefinition>>;
