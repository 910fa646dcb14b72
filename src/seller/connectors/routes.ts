import type { Id } from '@/lib/sameId';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ShopConnectors: { storeId: Id };
    ShopConnectorSetup: { storeId: Id; kind: 'WOOCOMMERCE' | 'PRESTASHOP' | 'FEED'; maxFeedMb: number };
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
