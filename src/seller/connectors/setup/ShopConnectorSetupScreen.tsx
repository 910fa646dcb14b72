/*
 * Picks the form by the `kind` of the route: 'FEED' gets the one for addresses and files, and
 * whatever else gets the one for sites, where a kind other than 'WOOCOMMERCE' counts as
 * PrestaShop. Both forms read the store from the same route.
 */
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { typeTitle } from '@/seller/connectors/connectorStatus';
import { useShopConnectorsStrings } from '@/seller/connectors/shopConnectorsText';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { FeedSetup } from './FeedSetup';
import { SiteSetup } from './SiteSetup';

/** Connects one outside shop to a store. */
export function ShopConnectorSetupScreen() {
  const { t } = useShopConnectorsStrings();
  const { kind } = useRouteParams(screens.shopConnectorSetup);
  return (
    <BrandScreen title={typeTitle(t, kind)} eyebrow={t('eyebrow')} contentStyle={{ paddingHorizontal: 0 }}>
      {kind === 'FEED' ? <FeedSetup /> : <SiteSetup isWoo={kind === 'WOOCOMMERCE'} />}
    </BrandScreen>
  );
}
