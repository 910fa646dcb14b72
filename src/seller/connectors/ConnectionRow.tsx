/*
 * Draws one connected shop as a row in a list: its name, the last sync, the number of products and
 * errors, and a pill for its state. Pressing it opens the detail screen, which is given the id
 * alone.
 */
import { compact } from 'es-toolkit';

import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { sb } from '@/seller/kit/sb';
import { SellerPill } from '@/seller/kit/SellerPill';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { codeText, connectionName, connectionState, fmtDate } from './connectorStatus';
import type { ShopConnection } from './ShopConnection';
import { useShopConnectorsStrings } from './shopConnectorsText';

export function ConnectionRow({ connection }: { connection: ShopConnection }) {
  const { t, lang } = useShopConnectorsStrings();
  const { lastSyncAt, lastError, status, stats, productCount } = connection;
  // The stats may be missing, which counts as no errors. With 0 the error part becomes false and
  // compact drops it, so 12 products and no errors show the product text alone, without a trailing
  // dot.
  const errors = stats?.errors ?? 0;

  // The last error is held back while the connection is paused; the pill still shows the state.
  return (
    <Touchable
      onPress={() => navigate(screens.shopConnectorDetail, { connectionId: connection.id })}
      style={styles.row}
    >
      <View style={styles.texts}>
        <Text numberOfLines={1} style={sb.title}>
          {connectionName(t, connection)}
        </Text>
        <Text style={sb.meta}>
          {lastSyncAt ? t('lastSync', { when: fmtDate(lastSyncAt, lang) }) : t('neverSynced')}
        </Text>
        <Text style={sb.meta}>
          {compact([t('productsN', { n: productCount }), errors > 0 && t('errorsN', { n: errors })]).join(
            ' · ',
          )}
        </Text>
        {lastError && status !== 'PAUSED' && (
          <Text style={styles.error}>{codeText(t, lastError.code, lastError.message)}</Text>
        )}
      </View>
      <SellerPill {...connectionState(t, connection)} />
      <Icon name="chevron-right" size={18} color={P.mute} />
    </Touchable>
  );
}

/**
 * The texts take the width that the pill and the arrow leave, so a long name is cut to one line
 * and doesn't push them out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: P.line,
  },
  texts: { flex: 1, gap: 2 },
  error: { fontSize: 13, color: P.redText },
});
