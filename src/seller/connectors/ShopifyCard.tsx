/*
 * Shows the state of a store's Shopify shop, which it gets ready from the screen and can't change.
 * When connected, it tells the shop, the last sync and the last error; otherwise it lists the
 * steps for connecting from the other side.
 */
import { sb } from '@/seller/kit/sb';
import { SellerPill } from '@/seller/kit/SellerPill';
import { Divider } from '@/ui/Divider';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';

import { fmtDate } from './connectorStatus';
import type { readStoreConnectors } from './ShopConnection';
import { useShopConnectorsStrings } from './shopConnectorsText';
import { Steps } from './Steps';

/**
 * Derived from the reader, so the card follows any change to the fields read there.
 */
type Shopify = NonNullable<ReturnType<typeof readStoreConnectors>>['shopify'];

/**
 * Keys of the text pack, in the order in which they are numbered; as const keeps them as literal
 * types.
 */
const STEPS = ['shopifyStep1', 'shopifyStep2', 'shopifyStep3'] as const;

/** Such a shop is connected and managed on its own side. */
export function ShopifyCard({ shopify }: { shopify: Shopify }) {
  const { t, lang } = useShopConnectorsStrings();
  // A sync error doesn't end the connection: the pill still says connected but turns red, and the
  // notice gives the reason. Without a lastSyncAt the card says that no sync has taken place.
  const { connected, shop, lastSyncAt, lastSyncError } = shopify;
  return (
    <View style={[sb.card, styles.card]}>
      <View style={sb.between}>
        <Text role="heading" style={sb.cardTitle}>
          Shopify
        </Text>
        {connected ? (
          <SellerPill label={t('stConnected')} tone={lastSyncError ? 'red' : 'green'} />
        ) : (
          <SellerPill label={t('stNotConnected')} tone="soft" />
        )}
      </View>
      <Text style={sb.meta}>{t('shopifyDesc')}</Text>
      <Divider />
      {connected ? (
        <>
          {shop && <Text style={sb.body}>{t('shopifyConnectedTo', { shop })}</Text>}
          <Text style={sb.meta}>
            {lastSyncAt ? t('lastSync', { when: fmtDate(lastSyncAt, lang) }) : t('neverSynced')}
          </Text>
          {lastSyncError && (
            <Notice tone="danger" message={t('shopifyLastError', { error: lastSyncError })} />
          )}
          <Text style={sb.meta}>{t('shopifyManageNote')}</Text>
        </>
      ) : (
        <>
          <Text style={sb.title}>{t('shopifyHowTitle')}</Text>
          <Steps steps={STEPS.map((step) => t(step))} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ card: { gap: 8 } });
