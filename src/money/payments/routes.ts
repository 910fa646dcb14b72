import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** With `fromWallet`, the way back leads to the wallet. */
    BankOrders: { fromWallet?: boolean } | undefined;
  }
}

export const routes: Routes = {
  [screens.bankOrders]: { load: async () => (await import('./bank/list/BankOrdersScreen')).BankOrdersScreen },
};
