import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';

import { watchAccount } from '@/lib/accountChange';

import { appLock, isBehindLock } from './appLock';
import { chooseService } from './chosenService';
import { extraScreens } from './extraScreens';
import { navigationRef } from './navigationRef';
import { heldMoves } from './pendingLinks';
import { resolveNavigation } from './resolveNavigation';
import { isSignedInRoute } from './routeLayout';
import type { ParamsArgument, ParamsOf, RouteName } from './RouteParams';
import { screens } from './screens';

/** What is asked for before the container is ready is dropped. Targets that must wait are pending links. */
export function dispatchWhenReady(action: NavigationAction) {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

/** Keeps a move for when the member has unlocked. False when nobody is signed in to wait for. */
function holdMove(name: string, params?: object): boolean {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const isOpen = (route: string) => root?.routes.some((open) => open.name === route);
  if (!root || (isOpen(screens.auth) && !isOpen(screens.app))) return false;
  const isSameMember = watchAccount();
  heldMoves.send(() => isSameMember() && navigateByName(name, params));
  return true;
}

const opensShop = (name: string) => name === screens.zibbo || name === screens.zibboHome;

/**
 * `navigate` for a name that is known only at run time. Tells whether there was a way to the route,
 * be it after the member has unlocked.
 */
export function navigateByName(name: string, params?: object): boolean {
  if (opensShop(name)) chooseService('zibbo');
  return move(name, params);
}

/** Shows a tab's first screen as the member left it, where `navigate` opens the marketplace on its shop. */
export const returnToTab = (first: RouteName) => void move(first);

function move(name: string, params?: object): boolean {
  if (isBehindLock(name)) return holdMove(name, params);
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const action = root && resolveNavigation(root, name, params);
  if (action) navigationRef.dispatch(action);
  return Boolean(action);
}

/**
 * Opens a route in whichever stack or tab holds it. A screen that is already open is returned to
 * when the parameters are the same or absent, so a double tap opens it once.
 */
export function navigate<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  navigateByName(name, params);
}

/** Opens a new copy of a stack screen, even when the same one is open. */
export function push<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  if (isBehindLock(name)) holdMove(name, params);
  else dispatchWhenReady(StackActions.push(name, params));
}

/** Puts a stack screen in the place of the one on top. */
export function replace<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  if (isBehindLock(name)) holdMove(name, params);
  else dispatchWhenReady(StackActions.replace(name, params));
}

/** Goes back to an open stack screen and adds to its parameters: the way to hand it a result. */
export function returnTo<Name extends RouteName>(name: Name, params?: Partial<ParamsOf<Name>>) {
  // A locked app has let go of its screens, so none is left to take the result.
  if (appLock.get().status === 'locked' && isSignedInRoute(name)) return;
  dispatchWhenReady(StackActions.popTo(name, params, { merge: true }));
}

export function canGoBack(): boolean {
  return navigationRef.isReady() && navigationRef.canGoBack();
}

export function goBack() {
  if (canGoBack()) dispatchWhenReady(CommonActions.goBack());
}

export function safeNavigate<Name extends RouteName>(
  name: Name,
  params?: ParamsOf<Name>,
  fallback: RouteName = extraScreens.buyerHome,
) {
  if (!navigateByName(name, params)) navigateByName(fallback);
}
