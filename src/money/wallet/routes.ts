import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    WalletAssetDetail: { assetId?: string } | undefined;
  }
}

export const routes: Routes = {
  [screens.walletAssetDetail]: {
    load: async () => (await import('./asset/WalletAssetDetail')).WalletAssetDetail,
  },
};
