/*
 * Draws the summary of one connection: name and state, a list of facts, the last error, the
 * figures of the last sync and the buttons that act on it. It loads and changes nothing by itself:
 * the connection and the actions come in as props, and `steps` tells it which buttons to lock and
 * which failure to show. Wording shared with other views comes from the connector status helpers.
 */
import { compact } from 'es-toolkit';

import { dotted } from '@/core/format/dotted';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import {
  codeText,
  connectionName,
  connectionState,
  fmtDate,
  typeTitle,
} from '@/seller/connectors/connectorStatus';
import { MAX_FEED_MB, type ShopConnection, type SyncStats } from '@/seller/connectors/ShopConnection';
import { useShopConnectorsStrings } from '@/seller/connectors/shopConnectorsText';
import { sb } from '@/seller/kit/sb';
import { SellerPill } from '@/seller/kit/SellerPill';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';

import type { useConnection } from './useConnection';

/**
 * Pairs a field of the sync's stats with the key of its label; the order here is the order on the
 * card. `as const` keeps both as literal types, so that `stats[name]` and `t(label)` are checked.
 */
const FIGURES = [
  ['total', 'statTotal'],
  ['created', 'statCreated'],
  ['updated', 'statUpdated'],
  ['hidden', 'statHidden'],
  ['errors', 'statErrors'],
  ['skipped', 'statSkipped'],
] as const;

/**
 * Zeros are drawn too, since each figure stands as it is; the caller leaves this block out when
 * there are no stats.
 */
function LastSync({ stats }: { stats: SyncStats }) {
  const { t } = useShopConnectorsStrings();
  return (
    <>
      <Text role="heading" style={sb.title}>
        {t('statsTitle')}
      </Text>
      <View style={styles.figures}>
        {FIGURES.map(([name, label]) => (
          <View key={name} style={styles.figure}>
            <Text style={sb.value}>{stats[name]}</Text>
            <Text style={sb.meta}>{t(label)}</Text>
          </View>
        ))}
      </View>
    </>
  );
}

/**
 * Taking the types from the hook keeps the card in step with it: a changed signature there shows
 * up here at compile time.
 */
interface Props extends Pick<
  ReturnType<typeof useConnection>,
  'steps' | 'sync' | 'togglePause' | 'disconnect'
> {
  /**
   * Passed on its own because the hook's loaded data may still be absent, while the card needs a
   * connection to draw.
   */
  connection: ShopConnection;
}

/** How a connection is doing, and what its seller can do about it. */
export function ConnectionCard({ connection, steps, sync, togglePause, disconnect }: Props) {
  const { t, lang } = useShopConnectorsStrings();
  const { storeId, type, status, siteHost, credentialHint, syncIntervalHours, syncing } = connection;
  const { lastSyncAt, nextSyncAt, productCount, lastError, stats, currency } = connection;
  // Hides the last error during a pause and turns the pause button into one that resumes.
  const isPaused = status === 'PAUSED';
  // A file has no address to fetch again, so its card offers a new upload in place of resync and
  // pause.
  const isFile = type === 'FEED_FILE';
  // `compact` drops the facts that don't apply, which are falsy here. A count of 0 products stays,
  // being already a text, while an interval of 0 hours gives `false` and goes. The next sync is
  // named for an active connection only, even if a date is still set on a paused one. Each text
  // serves as its own React key below.
  const facts = compact([
    dotted(typeTitle(t, type), siteHost),
    credentialHint && t('keyHint', { hint: credentialHint }),
    t('productsN', { n: productCount }),
    lastSyncAt ? t('lastSync', { when: fmtDate(lastSyncAt, lang) }) : t('neverSynced'),
    isFile ? t('intervalNone') : syncIntervalHours > 0 && t('interval', { h: syncIntervalHours }),
    nextSyncAt && status === 'ACTIVE' && t('nextSync', { when: fmtDate(nextSyncAt, lang) }),
  ]);

  // The two danger notices differ in source: the first is the failure stored with the connection,
  // the second that of a button just pressed. A disconnected shop keeps its facts but loses all
  // actions. Resync also waits for a sync under way, whereas pausing and disconnecting stay
  // possible during one.
  return (
    <View style={[sb.card, styles.card]}>
      <View style={sb.between}>
        <Text role="heading" style={[sb.cardTitle, styles.name]}>
          {connectionName(t, connection)}
        </Text>
        <SellerPill {...connectionState(t, connection)} />
      </View>
      {facts.map((fact) => (
        <Text key={fact} style={sb.meta}>
          {fact}
        </Text>
      ))}
      {lastError && !isPaused && (
        <Notice tone="danger" message={codeText(t, lastError.code, lastError.message)} />
      )}
      {stats && <LastSync stats={stats} />}
      {steps.error && <Notice tone="danger" message={steps.error} />}
      {status !== 'DISCONNECTED' && (
        <View style={styles.actions}>
          {isFile ? (
            <BrandButton
              small
              icon="upload"
              title={t('uploadAgain')}
              onPress={() =>
                navigate(screens.shopConnectorSetup, {
                  storeId,
                  kind: 'FEED',
                  maxFeedMb: MAX_FEED_MB,
                  currency,
                  isFile: true,
                })
              }
            />
          ) : (
            <>
              <BrandButton
                small
                icon="refresh-cw"
                title={t('resync')}
                disabled={steps.busy || syncing}
                onPress={sync}
              />
              <BrandButton
                small
                icon={isPaused ? 'play' : 'pause'}
                variant="ghost"
                title={t(isPaused ? 'resume' : 'pause')}
                disabled={steps.busy}
                onPress={togglePause}
              />
            </>
          )}
          <BrandButton
            small
            variant="danger"
            title={t('disconnect')}
            disabled={steps.busy}
            onPress={() => void disconnect(connection)}
          />
        </View>
      )}
    </View>
  );
}

/**
 * Three figures of 30% fill 90% of the width and their two gaps take 16 more, so from a width of
 * 160 on the six figures wrap into two rows of three.
 */
const styles = StyleSheet.create({
  card: { gap: 8 },
  name: { flex: 1 },
  figures: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  figure: { width: '30%' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 6 },
});
