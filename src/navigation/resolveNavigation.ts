import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native';
import { isEqualWith } from 'es-toolkit';

import { readRecord, readText } from '@/lib/read';

import { extraScreens } from './extraScreens';
import { BUYER_TAB_ROUTES, holdsNavigator, parentsOf } from './routeLayout';
import { screens } from './screens';

type State = NavigationState | PartialState<NavigationState>;
type OpenRoute = NavigationState['routes'][number] | PartialState<NavigationState>['routes'][number];
type IsInUse = (route: OpenRoute) => boolean;

export interface Move {
  action: NavigationAction;
  /** Open screens that are in use and would go. */
  takesOff: OpenRoute[];
}

/** The navigators that lead to the screen on top, innermost first. */
function focusedNavigators(state: State | undefined): State[] {
  if (!state) return [];
  return [...focusedNavigators(state.routes[state.index ?? 0]?.state), state];
}

const isSignedInStack = (navigator: State) => navigator.routeNames?.includes(screens.bottomTab);

/** Reads `{ screen, params }` given to a navigator's route as a longer path. */
function unfold(path: string[], params: object | undefined): { path: string[]; params?: object } {
  const nested = readRecord(params);
  const screen = readText(nested.screen);
  if (!screen || !holdsNavigator(path.at(-1) ?? '')) return { path, params };
  return unfold([...path, screen], nested.params ? readRecord(nested.params) : undefined);
}

function nest([screen, ...deeper]: string[], params: object | undefined): object | undefined {
  if (screen === undefined) return params;
  const parents = parentsOf(screen);
  const isFirstOfTab = parents.length > 2;
  // `initial: false` keeps a stack's first screen underneath, so that there is a way back. The sign-in stack opens only
  // over the form for a forgotten PIN, which is that way.
  const isAlone = isFirstOfTab || parents[0] === screens.auth;
  return { screen, params: nest(deeper, params), pop: true, initial: isAlone };
}

// Callbacks are made anew at each tap and say nothing about what a screen shows.
const ignoreCallbacks = (a: unknown, b: unknown) =>
  (typeof a === 'function' && typeof b === 'function') || undefined;

const routesOf = (navigator: State | undefined): readonly OpenRoute[] => navigator?.routes ?? [];

const withChildren = (route: OpenRoute): OpenRoute[] => [
  route,
  ...routesOf(route.state).flatMap(withChildren),
];

/** What lies above the open screen, and goes when the stack returns to it. */
const above = (stack: State, open: OpenRoute) =>
  routesOf(stack)
    .slice(routesOf(stack).indexOf(open) + 1)
    .flatMap(withChildren);

function openInStack(
  stack: State,
  name: string,
  params: object | undefined,
  isInUse: IsInUse,
): NavigationAction {
  const open = stack.routes.findLast((route) => route.name === name);
  if (!open || (params && !isEqualWith(open.params ?? {}, params, ignoreCallbacks)))
    return StackActions.push(name, params);
  if (above(stack, open).some(isInUse)) return StackActions.push(name, params ?? open.params);
  return params ? StackActions.popTo(name, params) : StackActions.popTo(name, undefined, { merge: true });
}

/** What a move down to a nested screen takes off on its way, in each stack that it returns to. */
function takenOff(navigator: State, [step, ...deeper]: string[]): OpenRoute[] {
  const open = navigator.routes.findLast((route) => route.name === step);
  if (!open) return [];
  const gone = navigator.type === 'stack' ? above(navigator, open) : hiddenTab(navigator, open);
  return open.state ? [...gone, ...takenOff(open.state, deeper)] : gone;
}

/** A tab that holds a stack starts afresh at each visit. */
function hiddenTab({ routes, index = 0 }: State, next: OpenRoute): OpenRoute[] {
  const selected = routes[index];
  return selected && selected !== next && holdsNavigator(selected.name) ? withChildren(selected) : [];
}

const free = (action: NavigationAction): Move => ({ action, takesOff: [] });

const stateOf = (state: State | undefined, name: string): State | undefined =>
  state?.routes.find((route) => route.name === name)?.state;

/** Whether the tab bar is there and lacks this tab of the buyer's. */
function lacksBuyerTab(root: State, name: string): boolean {
  const tabs = stateOf(stateOf(root, screens.app), screens.bottomTab)?.routeNames;
  return tabs !== undefined && !tabs.includes(name) && BUYER_TAB_ROUTES.some((tab) => tab === name);
}

/**
 * The way to a route from the given root state, or null when it lies in a signed-in app that is not there. With
 * something in use above an open screen, a copy of that opens on top.
 */
export function resolveNavigation(
  root: State,
  name: string,
  givenParams: object | undefined,
  isInUse: IsInUse,
): Move | null {
  const { path, params } = unfold([...parentsOf(name), name], givenParams);
  const navigators = focusedNavigators(root);

  const tab = path[1] === screens.bottomTab ? path[2] : undefined;
  if (tab && lacksBuyerTab(root, tab)) {
    // The seller's home stands in for the buyer's. For another tab the container has to change the bar, or report it.
    if (tab !== extraScreens.buyerHome || params)
      return free(CommonActions.navigate(tab, nest(path.slice(3), params)));
    path.splice(2);
  }

  // The deepest step that a focused navigator registers is the shortest way there.
  for (const [depth, step] of Array.from(path.entries()).reverse()) {
    const host = navigators.find((navigator) => navigator.routeNames?.includes(step));
    if (!host) continue;
    if (step === screens.app && !root.routes.some((route) => route.name === step)) return null;

    const deeper = path.slice(depth + 1);
    // The signed-in stack is showing and lacks the route: let the container report it as unhandled.
    if (step === screens.app && deeper.length > 0 && navigators.some(isSignedInStack))
      return free(CommonActions.navigate(name, params));
    if (host.type === 'stack' && !holdsNavigator(step)) return free(openInStack(host, step, params, isInUse));
    return {
      action: CommonActions.navigate(step, nest(deeper, params), { pop: true }),
      takesOff: takenOff(host, [step, ...deeper]).filter(isInUse),
    };
  }
  return null;
}

/** The way back to an open screen. With something in use above that, the screen only takes the parameters. */
export function resolveReturn(
  root: State,
  name: string,
  params: object | undefined,
  isInUse: IsInUse,
): NavigationAction {
  const stack = focusedNavigators(root).find(({ routes }) => routes.some((route) => route.name === name));
  const open = stack?.routes.findLast((route) => route.name === name);
  if (!stack || !open || !above(stack, open).some(isInUse))
    return StackActions.popTo(name, params, { merge: true });
  return { ...CommonActions.setParams(params ?? {}), source: open.key };
}

/** The way back to an open screen that others lie over. Null when none does, or it has gone. */
export function resolveUncovering(root: State, key: string, isInUse: IsInUse): Move | null {
  const stack = focusedNavigators(root).find(({ routes }) => routes.some((route) => route.key === key));
  const open = stack?.routes.find((route) => route.key === key);
  const count = stack && open ? stack.routes.length - 1 - routesOf(stack).indexOf(open) : 0;
  if (!stack || !open || count === 0) return null;
  return {
    action: { ...StackActions.pop(count), target: stack.key },
    takesOff: above(stack, open).filter(isInUse),
  };
}
