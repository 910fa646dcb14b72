/*
 * Puts one object on `globalThis` through which outside code can read the running app and drive
 * it. Reads go to the navigation container, the store and the build switches, while actions go
 * through the app's own navigation helpers and store actions. Importing the module is enough to
 * install it.
 */
import { enterAppOrLock } from '@/accounts/lock/enterAppOrLock';
import { openAccountSwitcher } from '@/accounts/saved/accountUi';
import { loginAction } from '@/accounts/session/passwordActions';
import { logoutAction } from '@/accounts/session/signOutActions';
import { hasBooted } from '@/app/boot/bootState';
import { getFeatures } from '@/config/appConfigStore';
import { getBuildSwitches } from '@/config/buildSwitches';
import { peekAuthToken } from '@/core/session/sessionTokens';
import { SELLER_MODE, switchMode } from '@/core/store/slices/modeSlice';
import { store } from '@/core/store/store';
import { navigateByName } from '@/navigation/navigate';
import { navigationRef } from '@/navigation/navigationRef';
import { resetRoot } from '@/navigation/resets';
import { BUYER_TAB_ROUTES, parentsOf, TAB_ROUTES } from '@/navigation/routeLayout';
import { screens } from '@/navigation/screens';

/**
 * `nfts` is left out by name, so opening it does not turn the mode by itself.
 */
const isSellerTab = (name: string) =>
  name !== screens.nfts &&
  TAB_ROUTES.some((tab) => tab === name) &&
  !BUYER_TAB_ROUTES.some((tab) => tab === name);

/** What the sweeps, the journeys, the screenshot tool and the sandbox's page may do to a sandbox build from outside. */
export const testHandle = {
  hasBooted: hasBooted.get,
  // Gives undefined until the container is ready, so it can be polled from the first moment.
  currentRoute: () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined),
  currentParams: () => navigationRef.getCurrentRoute()?.params,
  getState: store.getState,
  /** What the sandbox's page lets one turn by hand. */
  settings: () => ({ switches: getBuildSwitches(), flags: getFeatures() }),
  open(name: string, params?: object) {
    // The parents are tested too, so a screen nested in a seller tab also turns the mode, and does
    // so before the navigation that depends on it.
    if ([name, ...parentsOf(name)].some(isSellerTab)) store.dispatch(switchMode(SELLER_MODE));
    if (!navigateByName(name, params)) throw new Error(`There is no way to "${name}" from here`);
  },
  openAccountSwitcher,
  signIn: (email: string, password: string) => store.dispatch(loginAction({ email, password })),
  signOut: () => store.dispatch(logoutAction()),
  home: async () => (peekAuthToken() ? enterAppOrLock() : resetRoot(screens.auth)),
};

declare global {
  var corvanta: typeof testHandle | undefined;
}

globalThis.corvanta = testHandle;
