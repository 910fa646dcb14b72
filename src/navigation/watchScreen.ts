import { navigationRef } from './navigationRef';
import type { RouteName } from './RouteParams';

const routeOnTop = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);
const keyOnTop = () => routeOnTop()?.key;

/** True from the moment the screen is opened, which may be well before it is drawn. */
export const isOnTop = (name: RouteName) => routeOnTop()?.name === name;

/** Call before a wait; afterwards the returned function tells whether the same screen is still on top. */
export function watchScreen(): () => boolean {
  const keyAtStart = keyOnTop();
  return () => keyOnTop() === keyAtStart;
}
