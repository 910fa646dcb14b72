import { CommonActions } from '@react-navigation/native';
import { uniq } from 'es-toolkit';

import { isBehindLock } from './appLock';
import { dispatchWhenReady, navigateByName } from './navigate';
import { navigationRef } from './navigationRef';
import type { ParamsArgument, RouteName } from './RouteParams';
import { screens } from './screens';

/** Makes a root route the only one, freshly mounted. */
export function resetRoot<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  if (!navigationRef.isReady() || isBehindLock(name)) return;
  navigationRef.resetRoot({ index: 0, routes: [{ name, params }] });
}

/** Does nothing while the app is locked. After a sign-in or a switch, use `enterAppOrLock`. */
export function enterApp() {
  resetRoot(screens.app);
}

/** Leaves only the sign-in stack, with one screen in it. */
export function resetToAuth<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  if (!navigationRef.isReady()) return;
  navigationRef.resetRoot({
    index: 0,
    routes: [{ name: screens.auth, state: { index: 0, routes: [{ name, params }] } }],
  });
}

/** Trims the sign-in stack to its first screen and "Login". */
export function resetSignIn() {
  const routes = rootRoute(screens.auth)?.state?.routes;
  if (!routes) return;

  const login = routes.find((route) => route.name === screens.login);
  const fresh = { key: 'login', name: screens.login, params: undefined };
  const trimmed = uniq([...routes.slice(0, 1), login ?? fresh]).map(({ key, name, params }) => ({
    key,
    name,
    params,
  }));
  dispatchWhenReady(CommonActions.reset({ index: trimmed.length - 1, routes: trimmed }));
}

/** Opens the social tab on a member's stories. The fresh `time` lets the same story be asked for twice. */
export function resetFennik(useId: string, storyId: string) {
  navigateByName(screens.fennik, { useId, storyId, time: Date.now() });
}

/** Whether the signed-in navigator is on the root stack. */
export function hasEnteredApp(): boolean {
  return rootRoute(screens.app) !== undefined;
}

/** Whether the signed-in navigator already holds the bottom tabs. */
export function hasHomeBelow(): boolean {
  return rootRoute(screens.app)?.state?.routes.some((route) => route.name === screens.bottomTab) ?? false;
}

function rootRoute(name: string) {
  return navigationRef.isReady()
    ? navigationRef.getRootState()?.routes.find((route) => route.name === name)
    : undefined;
}
