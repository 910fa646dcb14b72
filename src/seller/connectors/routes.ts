import type { Id } from '@/lib/sameId';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ShopConnectors: { storeId: Id };
    ShopConnectorSetup: {
      storeId: Id;
      kind: 'WOOCOMMERCE' | 'PRESTASHOP' | 'FEED';
      maxFeedMb: number;
      /** In which the products came that the store has from a feed already. */
      currency?: string;
      /** A new file brings an imported one up to date. */
      isFile?: boolean;
    };
    ShopConnectorDetail: { connectionId: Id };
  }
}

export const routes: Routes = {
  [screens.shopConnectors]: {
    load: async () => (await import('./ShopConnectorsScreen')).ShopConnectorsScreen,
  },
  [screens.shopConnectorSetup]: {
    load: async () => (await import('./setup/ShopConnectorSetupScreen')).ShopConnectorSetupScreen,
  },
  [screens.shopConnectorDetail]: {
    load: async () => (await import('./detail/ShopConnectorDetailScreen')).ShopConnectorDetailScreen,
  },
};
