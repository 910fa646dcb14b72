/*
 * Registers the screens for a seller's stores, settings and identity check, and declares the
 * params each one takes.
 */
import type { StoreRecord } from '@/market/store/StoreRecord';
import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/**
 * Merges into the shared `RouteParams`, so navigation to these screens is type-checked. A name
 * here has to match the value of its key in `routes`.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Stores: undefined;
    /** Without a store it creates one. */
    Addstore: { data?: StoreRecord } | undefined;
    SellerSettings: undefined;
    StoreDetails: undefined;
    KYCVerification: undefined;
    KYCVerificationFirst: undefined;
  }
}

/**
 * Each screen is imported only when its `load` runs, which keeps its code out of the start. An
 * entry with `stack` names the navigator it belongs to.
 */
export const routes: Routes = {
  [screens.stores]: {
    stack: extraScreens.sellerHome,
    load: async () => (await import('./list/StoresScreen')).StoresScreen,
  },
  [screens.addstore]: {
    load: async () => (await import('./editor/ZibbosSellerAddStorePage')).ZibbosSellerAddStorePage,
  },
  [screens.sellerSettings]: {
    load: async () => (await import('./settings/SellerSettings')).SellerSettings,
  },
  [screens.StoreDetails]: {
    load: async () => (await import('./settings/StoreDetailScreens')).StoreDetailScreens,
  },
  [extraScreens.kycVerification]: {
    stack: extraScreens.buyerHome,
    load: async () => (await import('./verification/KYCVerification')).KYCVerification,
  },
  [extraScreens.kycVerificationFirst]: {
    stack: extraScreens.buyerHome,
    load: async () => (await import('./verification/KYCVerificationFirst')).KYCVerificationFirst,
  },
};
