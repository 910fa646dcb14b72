import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';

import { extraScreens } from './extraScreens';
import { navigationRef } from './navigationRef';
import { resolveNavigation } from './resolveNavigation';
import type { ParamsArgument, ParamsOf, RouteName } from './RouteParams';

/** What is asked for before the container is ready is dropped. Targets that must wait are pending links. */
export function dispatchWhenReady(action: NavigationAction) {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

/** `navigate` for a name that is known only at run time. Tells whether there was a way to the route. */
export function navigateByName(name: string, params?: object): boolean {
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
  dispatchWhenReady(StackActions.push(name, params));
}

/** Puts a stack screen in the place of the one on top. */
export function replace<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  dispatchWhenReady(StackActions.replace(name, params));
}

/** Goes back to an open stack screen and adds to its parameters: the way to hand it a result. */
export function returnTo<Name extends RouteName>(name: Name, params?: Partial<ParamsOf<Name>>) {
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
