/*
 * Turns calls from screens and from the request interceptor into queue entries. The current screen
 * is shared state: `trackScreen` sets it and `track` stamps it on later events, so it is undefined
 * until a first screen is known.
 */
import { eventName, harmlessProps, screenName } from './AnalyticsEvent';
import { enqueue } from './eventQueue';

const STORE_PAGES = new Set(['ClassicHair', 'StoreDetails', 'Store_Details']);

let currentScreen: string | undefined;

/** Records an event. Properties that could identify a member are left out. */
export function track(name: string, props?: object) {
  enqueue({ name: eventName(name), screen: currentScreen, props: harmlessProps(props) });
}

export function trackScreen(route: string | undefined) {
  const screen = screenName(route);
  // The same screen twice in a row counts once, but going from A to B and back to A counts three
  // views.
  if (!screen || screen === currentScreen) return;
  const prevScreen = currentScreen;
  currentScreen = screen;
  enqueue({ name: 'screen_view', screen, prevScreen });
  if (STORE_PAGES.has(screen)) enqueue({ name: 'store_open', screen });
}
