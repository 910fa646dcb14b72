import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** `focus` is the season's panel that the caller points at. */
    GiftCards: { focus?: 'halloween' | 'blackfriday' } | undefined;
  }
}

export const routes: Routes = {
  [screens.giftCards]: { load: async () => (await import('./store/GiftCardsScreen')).GiftCardsScreen },
};
