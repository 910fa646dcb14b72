import type { Id } from '@/lib/sameId';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { ShopConnection } from './ShopConnection';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ShopConnectors: { storeId: Id };
    ShopConnectorSetup: {
      storeId: Id;
      kind: 'WOOCOMMERCE' | 'PRESTASHOP' | 'FEED';
      maxFeedMb: number;
      /** The imported file that is brought up to date by a new one. */
      file?: Pick<ShopConnection, 'currency'>;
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
