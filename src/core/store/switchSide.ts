/*
 * Moves the member between the buyer's and the seller's side and then opens a screen there. Inside
 * `flipMode` the mode is dispatched before any navigation, which follows at once for the seller
 * and after a short wait for the buyer. `enterSellerMode` and `enterBuyerMode` are the same paths
 * with nothing further to open than that side's home.
 */
import { getFeature } from '@/config/appConfigStore';
import { BUYER_MODE, SELLER_MODE, switchMode } from '@/core/store/slices/modeSlice';
import { extraScreens } from '@/navigation/extraScreens';
import { flipMode } from '@/navigation/flipMode';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import { store } from './store';

/** The buyer's tabs must have been built before one of their screens can open. */
const TABS_REBUILD_MS = 60;

/** `next` runs once the seller's home is open. */
export function enterSellerModeThen(next: () => void) {
  flipMode(() => {
    store.dispatch(switchMode(SELLER_MODE));
    navigate(extraScreens.sellerHome);
    next();
  });
}

export const enterSellerMode = () => enterSellerModeThen(() => undefined);

export function openAsBuyer(open: () => void) {
  const openOnceRebuilt = () => setTimeout(open, TABS_REBUILD_MS);
  // Outside seller mode there is nothing to flip, yet `open` still runs after the wait.
  if (store.getState().modeChanageReducer.mode !== SELLER_MODE) return openOnceRebuilt();
  flipMode(() => {
    store.dispatch(switchMode(BUYER_MODE));
    openOnceRebuilt();
  });
}

export const enterBuyerMode = () =>
  openAsBuyer(() => navigate(getFeature('zibboTab') ? screens.zibboHome : extraScreens.buyerHome));
