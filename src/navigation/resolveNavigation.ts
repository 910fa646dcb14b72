import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native';
import { isEqualWith } from 'es-toolkit/predicate';

import { readRecord, readText } from '@/lib/read';

import { extraScreens } from './extraScreens';
import { BUYER_TAB_ROUTES, holdsNavigator, parentsOf } from './routeLayout';
import { screens } from './screens';

type State = NavigationState | PartialState<NavigationState>;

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
  const isFirstOfTab = parentsOf(screen).length > 2;
  // `initial: false` keeps a stack's first screen underneath, so that there is a way back.
  return { screen, params: nest(deeper, params), pop: true, initial: isFirstOfTab };
}

// Callbacks are made anew at each tap and say nothing about what a screen shows.
const ignoreCallbacks = (a: unknown, b: unknown) =>
  (typeof a === 'function' && typeof b === 'function') || undefined;

function openInStack(stack: State, name: string, params: object | undefined): NavigationAction {
  const open = stack.routes.findLast((route) => route.name === name);
  if (open && !params) return StackActions.popTo(name, undefined, { merge: true });
  if (open && isEqualWith(open.params ?? {}, params, ignoreCallbacks))
    return StackActions.popTo(name, params);
  return StackActions.push(name, params);
}

const stateOf = (state: State | undefined, name: string): State | undefined =>
  state?.routes.find((route) => route.name === name)?.state;

/** Whether the tab bar is there and lacks this tab of the buyer's. */
function lacksBuyerTab(root: State, name: string): boolean {
  const tabs = stateOf(stateOf(root, screens.app), screens.bottomTab)?.routeNames;
  return tabs !== undefined && !tabs.includes(name) && BUYER_TAB_ROUTES.some((tab) => tab === name);
}

/** The action that opens a route from the given root state, or null when it lies in a signed-in app that is not there. */
export function resolveNavigation(root: State, name: string, givenParams?: object): NavigationAction | null {
  const { path, params } = unfold([...parentsOf(name), name], givenParams);
  const navigators = focusedNavigators(root);

  const tab = path[1] === screens.bottomTab ? path[2] : undefined;
  if (tab && lacksBuyerTab(root, tab)) {
    // The seller's home stands in for the buyer's. For another tab the container has to change the bar, or report it.
    if (tab !== extraScreens.buyerHome || params)
      return CommonActions.navigate(tab, nest(path.slice(3), params));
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
      return CommonActions.navigate(name, params);
    if (host.type === 'stack' && !holdsNavigator(step)) return openInStack(host, step, params);
    return CommonActions.navigate(step, nest(deeper, params), { pop: true });
  }
  return null;
}
