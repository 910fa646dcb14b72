/*
 * Types the parameters of two screens by merging them into RouteParams, and registers both in the
 * menu stack. Each screen's module is imported only when its `load` is called.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { CoinInfo } from './coin/CoinInfo';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** `callback` runs once the pay-in button has taken the member back. */
    YourAsset: { callback?: () => void } | undefined;
    /**
     * Without `coinInfo`, Market works with an empty coin.
     */
    Market: { coinInfo?: CoinInfo } | undefined;
  }
}

export const routes: Routes = {
  [screens.yourAsset]: {
    stack: screens.menu,
    load: async () => (await import('./assets/YourAsset')).YourAsset,
  },
  [screens.market]: { stack: screens.menu, load: async () => (await import('./coin/Market')).Market },
};
