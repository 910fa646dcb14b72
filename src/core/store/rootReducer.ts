/*
 * Joins the slices into one state and clears account data before an action reaches them. An action
 * passes through survivingState first, which for a reset hands on a state with most slices absent.
 * combineReducers then gives those slices undefined, and they answer their initial state.
 */
import { combineReducers, type UnknownAction } from '@reduxjs/toolkit';

import { ACCOUNT_SWITCH_RESET } from '@/core/session/accountEpoch';

import { resetData } from './resetData';
import { appReducer, initialAppState } from './slices/appSlice';
import { bankingReducer } from './slices/bankingSlice';
import { cartReducer } from './slices/cartSlice';
import { chatUser } from './slices/chatUserSlice';
import { fennikReducer } from './slices/composerSlice';
import { customerReducer } from './slices/customerSlice';
import { fennikUser } from './slices/fennikUserSlice';
import { inventoryReducer } from './slices/inventorySlice';
import { languageReducer } from './slices/languageSlice';
import { loaderReducer } from './slices/loaderSlice';
import { modeChanageReducer } from './slices/modeSlice';
import { notificationReducer } from './slices/notificationSlice';
import { productReducer } from './slices/productSlice';
import { storeReducer } from './slices/storeSlice';

// The keys are part of the stored record, so their spelling stays.
const combinedReducer = combineReducers({
  appReducer,
  loaderReducer,
  bankingReducer,
  productReducer,
  modeChanageReducer,
  cartReducer,
  storeReducer,
  customerReducer,
  inventoryReducer,
  fennikUser,
  chatUser,
  fennikReducer,
  notificationReducer,
  languageReducer,
});

export type RootState = ReturnType<typeof combinedReducer>;

/** The resets name what survives them, so a new slice cannot leak to the next account by omission. */
function survivingState(state: RootState, action: UnknownAction): Partial<RootState> {
  // The app slice is not carried over here, so theme, mute setting and country go back to their
  // defaults too.
  if (resetData.match(action)) return { languageReducer: state.languageReducer };
  // Hands on the same object, so an action that changes no slice leaves the state identical.
  if (action.type !== ACCOUNT_SWITCH_RESET) return state;

  // Picked one by one: everything else in the app slice, such as user and userToken, falls back to
  // initialAppState.
  const { theme, is_Light, muteVideo, myCountry } = state.appReducer;
  return {
    languageReducer: state.languageReducer,
    appReducer: { ...initialAppState, theme, is_Light, muteVideo, myCountry },
  };
}

export function rootReducer(state: RootState | undefined, action: UnknownAction): RootState {
  // On the first call the state is undefined and goes straight through.
  return combinedReducer(state && survivingState(state, action), action);
}
