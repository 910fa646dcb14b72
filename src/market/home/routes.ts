import { getZibboRegion } from '@/market/partner/region/partnerRegion';
import { chosenService } from '@/navigation/chosenService';
import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** A promotion names the special day of the sale to open on. */
    ZibboHome: { day?: string } | undefined;
    BuyerHomePage: undefined;
  }
}

export const routes: Routes = {
  [screens.zibboHome]: {
    load: async () => {
      // The outside shops come by three requests, one after another, and what is below them waits: begin at once.
      if (chosenService.get() === 'zibbo') void getZibboRegion();
      return (await import('./page/ZibboPage')).ZibboPage;
    },
  },
  [extraScreens.buyerHomePage]: { load: async () => (await import('./buyer/BuyerHomePage')).BuyerHomePage },
};
