import { FIRST_SCREEN_OF_TAB, parentsOf, type TabWithStack } from '@/navigation/routeLayout';
import type { RouteName } from '@/navigation/RouteParams';
import { screens } from '@/navigation/screens';

import { featureRoutes } from './featureRoutes';

/** The signed-in stack. It holds the inner screens of the tabs too, so that they open from anywhere. */
export const APP_ROUTES = (Object.keys(featureRoutes) as RouteName[]).filter(
  (name) => name === screens.completeProfile || parentsOf(name).at(-1) === screens.app,
);

export function routesOfTab(tab: TabWithStack): RouteName[] {
  return [FIRST_SCREEN_OF_TAB[tab], ...APP_ROUTES.filter((name) => featureRoutes[name]?.stack === tab)];
}
