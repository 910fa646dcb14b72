/*
 * Lists what fills a store: a card for Shopify, then one card for each entry of CONNECTORS with
 * its live connections. The data comes from one load of ShopConnectors.store, which is repeated
 * when the seller returns or when a step ends late. A card's button opens the setup screen with
 * the store, the kind, a currency to begin with and the size limit for files.
 */
import { useEffect } from 'react';

import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { sb } from '@/seller/kit/sb';
import { SellerLoader } from '@/seller/kit/SellerLoader';
import { SellerPill } from '@/seller/kit/SellerPill';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { toldOnPage } from '@/ui/list/useRefreshControl';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Notice } from '@/ui/states/Notice';

import { ConnectionRow } from './ConnectionRow';
import { errorText } from './connectorStatus';
import { MAX_FEED_MB, type ShopConnection } from './ShopConnection';
import { ShopConnectors } from './ShopConnectors';
import { useShopConnectorsStrings } from './shopConnectorsText';
import { ShopifyCard } from './ShopifyCard';
import { lateSteps } from './useConnectorSteps';

interface Connector {
  /**
   * Compared with the beginning of a connection's type, so FEED covers both FEED_URL and
   * FEED_FILE.
   */
  kind: 'WOOCOMMERCE' | 'PRESTASHOP' | 'FEED';
  /** Without one it is the pack's. */
  title?: string;
  text: 'wooDesc' | 'prestaDesc' | 'feedDesc';
}

/**
 * The cards appear in this order, and kind is their React key, so it must stay unique.
 */
const CONNECTORS: Connector[] = [
  { kind: 'WOOCOMMERCE', title: 'WooCommerce', text: 'wooDesc' },
  { kind: 'PRESTASHOP', title: 'PrestaShop', text: 'prestaDesc' },
  { kind: 'FEED', text: 'feedDesc' },
];

interface CardProps extends Connector {
  connections: readonly ShopConnection[];
  /** Hears of the currency of those that are connected. */
  onConnect: (currency?: string) => void;
}

/**
 * Passes on the first currency found among its live connections, so that another feed can begin
 * with it; without one, onConnect gets undefined.
 */
function ConnectorCard({ kind, title, text, connections, onConnect }: CardProps) {
  const { t } = useShopConnectorsStrings();
  const name = title ?? t('feedTitle');
  // Disconnected shops are left out, so a card that has nothing else offers a first connection
  // again.
  const live = connections.filter(({ type, status }) => type.startsWith(kind) && status !== 'DISCONNECTED');
  const isFirst = live.length === 0;
  const label = t(isFirst ? 'connect' : 'addAnother');
  return (
    <View style={[sb.card, styles.card]}>
      <View style={sb.between}>
        <Text role="heading" style={sb.cardTitle}>
          {name}
        </Text>
        {isFirst && <SellerPill label={t('stNotConnected')} tone="soft" />}
      </View>
      <Text style={sb.meta}>{t(text)}</Text>
      {live.map((connection) => (
        <ConnectionRow key={connection.id} connection={connection} />
      ))}
      <BrandButton
        small
        variant={isFirst ? 'primary' : 'ghost'}
        title={label}
        accessibilityLabel={`${label}: ${name}`}
        onPress={() => onConnect(live.find(({ currency }) => currency)?.currency)}
      />
    </View>
  );
}

/** The outside shops that fill one of the seller's stores. */
export function ShopConnectorsScreen() {
  const { t } = useShopConnectorsStrings();
  const { storeId } = useRouteParams(screens.shopConnectors);
  // The store is part of the key, which keeps the data of two stores apart.
  const store = useLoad(['shop-connectors', storeId], () => ShopConnectors.store(storeId));
  // Taken out of store so that the effect below depends on this function alone.
  const { reload } = store;
  // Setup and detail screens can change the connections while this one is out of sight.
  useOnReturn(useIsWatched(), reload);
  // A connection may be made or ended after the seller has already come back here, when returning
  // no longer triggers a load. React gets what subscribe returns as the cleanup.
  useEffect(() => lateSteps.subscribe(() => void reload()), [reload]);

  // The loader shows only before the first result. If a reload fails, the notice stands above the
  // cards already loaded; the retry button appears just when there is no data to show.
  return (
    <BrandScreen
      title={t('title')}
      eyebrow={t('eyebrow')}
      refresh={toldOnPage(store)}
      contentStyle={styles.content}
    >
      <Text style={[sb.body, sb.gutter]}>{t('intro')}</Text>
      {!store.data && !store.error && <SellerLoader />}
      {store.error ? (
        <View style={[sb.gutter, styles.card]}>
          <Notice tone="danger" message={errorText(t, store.error)} />
          {!store.data && <BrandButton small title={t('retry')} onPress={() => void reload()} />}
        </View>
      ) : null}
      {store.data && (
        <>
          <ShopifyCard shopify={store.data.shopify} />
          {CONNECTORS.map((connector) => (
            <ConnectorCard
              key={connector.kind}
              {...connector}
              connections={store.data?.connections ?? []}
              onConnect={(currency) =>
                navigate(screens.shopConnectorSetup, {
                  storeId,
                  currency,
                  kind: connector.kind,
                  maxFeedMb: store.data?.maxFeedMb ?? MAX_FEED_MB,
                })
              }
            />
          ))}
        </>
      )}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 0 }, card: { gap: 10 } });
