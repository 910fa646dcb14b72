/*
 * Declares the parameters of the wallet and banking screens and maps each route to a loader. The
 * screens are imported dynamically, so their modules are fetched when a loader runs and not when
 * this table is read.
 */
import { isOfflineWalletEnabled } from '@/config/buildSwitches';
import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** `action` is what the member came for: the top-up sheet or the token packs. */
    CorvantaPayHome: { action?: 'topup' | 'packages' } | undefined;
    MyWallet: undefined;
    BankingHome: undefined;
    WalletStatement: undefined;
  }
}

export const BANKING_ROUTE = extraScreens.bankingHome;

/**
 * Both the home and `myWallet` routes use this loader, so the build switch picks the same screen
 * for either.
 */
const loadWalletHome = async () =>
  isOfflineWalletEnabled()
    ? (await import('./wallet/OfflineWalletScreen')).OfflineWalletScreen
    : (await import('@/money/wallet/home/CorvantaPayHome')).CorvantaPayHome;

export const routes: Routes = {
  [screens.corvantaPayHome]: { load: loadWalletHome },
  [screens.myWallet]: { load: loadWalletHome },
  [BANKING_ROUTE]: { load: async () => (await import('./activity/BankingScreen')).BankingScreen },
  [screens.walletStatement]: {
    load: async () => (await import('./statement/WalletStatementScreen')).WalletStatementScreen,
  },
};
