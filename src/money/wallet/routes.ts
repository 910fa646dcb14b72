/*
 * Registers the wallet screens with the app's navigation. The declaration adds their params to the
 * shared `RouteParams` type, and the table gives each screen a loader. A loader imports its screen
 * dynamically, so that module is first evaluated when the loader is called.
 */
import type { AssetId } from '@/money/keys/portfolio/PortfolioAsset';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/**
 * Interfaces merge, so this adds keys to those declared elsewhere instead of replacing them. A
 * type that allows `undefined` lets its screen be opened without params.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    WalletAssetDetail: { assetId?: string } | undefined;
    /** The form opens with its usual token where members cannot be sent this one. */
    WalletSendInternal: { token?: AssetId } | undefined;
    /**
     * Without an `address`, `WalletReceive` offers to add funds, unless another address has been
     * bound since it was mounted.
     */
    WalletReceive: { address?: string } | undefined;
    WalletSwapPolForCvq: undefined;
    /** Only rAVUD can be swapped so far, whatever `fromToken` says. */
    WalletSwapVToken: { fromToken?: string } | undefined;
    WalletWithdrawVToken: undefined;
    WalletTxHistory: undefined;
    History: undefined;
  }
}

export const routes: Routes = {
  [screens.walletAssetDetail]: {
    load: async () => (await import('./asset/WalletAssetDetail')).WalletAssetDetail,
  },
  [screens.walletSendInternal]: {
    load: async () => (await import('./send/WalletSendInternal')).WalletSendInternal,
  },
  [screens.walletReceive]: { load: async () => (await import('./receive/WalletReceive')).WalletReceive },
  [screens.walletSwapPolForCvq]: {
    load: async () => (await import('./swap/pol/WalletSwapPolForCvq')).WalletSwapPolForCvq,
  },
  [screens.walletSwapVToken]: {
    load: async () => (await import('./swap/vtoken/WalletSwapVToken')).WalletSwapVToken,
  },
  [screens.walletWithdrawVToken]: {
    load: async () => (await import('./withdraw/WalletWithdrawVToken')).WalletWithdrawVToken,
  },
  [screens.walletTxHistory]: {
    load: async () => (await import('./history/activity/WalletTxHistory')).WalletTxHistory,
  },
  [screens.History]: { load: async () => (await import('./history/payments/History')).History },
};
