import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';

import { watchAccount } from '@/lib/accountChange';

import { appLock, isBehindLock, isUnlocked } from './appLock';
import { chooseService } from './chosenService';
import { extraScreens } from './extraScreens';
import { type InUse, inUse, letGo, mayGo, ongoing } from './inUse';
import { navigationRef } from './navigationRef';
import { heldMoves } from './pendingLinks';
import { type Move, resolveNavigation, resolveReturn, resolveUncovering } from './resolveNavigation';
import { isSignedInRoute } from './routeLayout';
import type { ParamsArgument, ParamsOf, RouteName } from './RouteParams';
import { screens } from './screens';

/** What is asked for before the container is ready is dropped. Targets that must wait are pending links. */
export function dispatchWhenReady(action: NavigationAction) {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

/** Keeps a move for when the member has unlocked. False when nobody is signed in to wait for. */
function holdMove(name: string, params?: object, open: () => unknown = () => moveIn(name, params)): boolean {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const isOpen = (route: string) => root?.routes.some((open) => open.name === route);
  if (!root || (isOpen(screens.auth) && !isOpen(screens.app))) return false;
  const isSameMember = watchAccount();
  heldMoves.send(() => isSameMember() && open());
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

/**
 * What a move must not take off. The member's own may leave forms, which lie open long after they were sent, and a
 * recording from its own screen.
 */
function heldAgainst(isIncoming: boolean): readonly InUse[] {
  if (isIncoming) return inUse.get();
  const onTop = navigationRef.getCurrentRoute()?.key;
  return ongoing().filter(({ screenKey, kind }) => kind !== 'recording' || screenKey !== onTop);
}

const isAmong =
  (entries: readonly InUse[]) =>
  ({ key }: { key?: string }) =>
    entries.some(({ screenKey }) => screenKey !== undefined && screenKey === key);

let moveInQuestion: (() => void) | undefined;

/** Asks about what a move would take off. A newer move takes the place of the one in question. */
async function moveOnceFree(entries: readonly InUse[], next: () => void) {
  const isAsking = moveInQuestion !== undefined;
  moveInQuestion = next;
  if (isAsking) return;

  const isSameMember = watchAccount();
  const isFree = await mayGo(entries);
  const run = moveInQuestion;
  moveInQuestion = undefined;
  if (!isFree || !isSameMember()) return;
  letGo(entries);
  run();
}

function move(name: string, params?: object, isIncoming = false): boolean {
  if (isBehindLock(name)) return holdMove(name, params);
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (!root) return false;
  const held = heldAgainst(isIncoming);
  const way = resolveNavigation(root, name, params, isAmong(held));
  if (!way) return false;
  go(way, held, () => move(name, params, isIncoming));
  return true;
}

/** Moves once the member has agreed to lose what goes, if anything does. By then the way may be another one. */
function go({ action, takesOff }: Move, held: readonly InUse[], again: () => void) {
  const lost = held.filter(({ screenKey }) => takesOff.some(({ key }) => key === screenKey));
  if (lost.length === 0) navigationRef.dispatch(action);
  else void moveOnceFree(lost, again);
}

/** Goes back to an open screen, known by its key, that others lie over. */
export function uncover(key: string) {
  const root = navigationRef.isReady() && isUnlocked() ? navigationRef.getRootState() : undefined;
  const held = heldAgainst(true);
  const way = root && resolveUncovering(root, key, isAmong(held));
  if (way) go(way, held, () => uncover(key));
}

/** `navigateByName` for what comes from outside. It leaves all that is in use where it is. */
export function moveIn(name: string, params?: object): boolean {
  if (opensShop(name)) chooseService('zibbo');
  return move(name, params, true);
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

const routeOnTop = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

function replaceTop(name: string, params?: object) {
  const top = routeOnTop();
  if (isBehindLock(name)) {
    // A form that was sent must not be left beneath, where it could be sent again.
    const open = () => (routeOnTop()?.key === top?.key ? replaceTop : moveIn)(name, params);
    return void holdMove(name, params, open);
  }
  const isHeld = top && isAmong(heldAgainst(false))(top);
  dispatchWhenReady(isHeld ? StackActions.push(name, params) : StackActions.replace(name, params));
}

/** Puts a stack screen in the place of the one on top. */
export function replace<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  replaceTop(name, params);
}

/** Goes back to an open stack screen and adds to its parameters: the way to hand it a result. */
export function returnTo<Name extends RouteName>(name: Name, params?: Partial<ParamsOf<Name>>) {
  // A locked app has let go of its screens, so none is left to take the result.
  if (appLock.get().status === 'locked' && isSignedInRoute(name)) return;
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (root) navigationRef.dispatch(resolveReturn(root, name, params, isAmong(heldAgainst(false))));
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
