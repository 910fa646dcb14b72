/*
 * Lists the latest movements of one asset, with a link to the full history when there are any. Two
 * loads feed it: the asset's own activity and the member's payouts, which `latestRows` joins into
 * one list. The activity decides whether the section shows a skeleton, an error or rows, while
 * payouts that fail are reported beside the rows. The retry button and a change of `readCount` run
 * the same reload.
 */
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { RowsCard } from '@/money/balance/RowsCard';
import { friendlyWalletError } from '@/money/keys/errors/friendlyWalletError';
import type { AssetId } from '@/money/keys/portfolio/PortfolioAsset';
import { activityStrings } from '@/money/wallet/history/activityStrings';
import { portfolioStrings } from '@/money/wallet/portfolio/portfolioStrings';
import { MissingPayouts } from '@/money/wallet/withdraw/MissingPayouts';
import { usePayouts } from '@/money/wallet/withdraw/usePayouts';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { TextButton } from '@/ui/buttons/TextButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { Notice } from '@/ui/states/Notice';
import { SkeletonRows } from '@/ui/states/SkeletonRows';
import { Typography } from '@/ui/text/Typography';

import { ActivityRow } from './ActivityRow';
import { getAssetActivity, hasPayouts, latestRows } from './getAssetActivity';

interface Props {
  assetId: AssetId;
  /** Grows with each read of the balance, which the movements follow. */
  readCount: number;
}

export function AssetActivity({ assetId, readCount }: Props) {
  const strings = usePack(portfolioStrings);
  const activity = usePack(activityStrings);
  const { swapRetry, viewAll } = useStrings();
  const language = useLanguage();
  // The language is part of the key because the rows are made for it; a switch therefore loads
  // them anew.
  const load = useLoad(['asset-activity', assetId, language], () => getAssetActivity(assetId, language));
  const { payouts, load: payoutLoad } = usePayouts(hasPayouts(assetId));
  const { data, status } = load;
  // Undefined until the activity has been read, which is what keeps the skeleton up. Payouts may
  // come later and then join the rows.
  const rows = data && latestRows(data, payouts, assetId, language);
  // Reads both sources again, since a movement may be in either.
  const reload = () => Promise.all([load.reload(), payoutLoad.reload()]);
  useOnChange(readCount, reload);

  // The order of the cases matters: failure first, then loading, then rows. An empty list is
  // called empty only once the payouts have been read too, or when the asset has none; until then
  // nothing stands there, as payouts could still fill it. The notice about missing payouts waits
  // for the activity to be ready, so it doesn't appear next to the skeleton or the error.
  return (
    <View>
      <View style={styles.heading}>
        <Typography variant="eyebrow" role="heading">
          {strings.recentActivity}
        </Typography>
        {rows?.length ? (
          <Touchable
            accessibilityLabel={strings.seeAllLabel}
            onPress={() => navigate(screens.walletTxHistory)}
            style={styles.link}
          >
            <Typography variant="strong" color="redText">
              {viewAll}
            </Typography>
          </Touchable>
        ) : null}
      </View>
      {status === 'ready' && <MissingPayouts load={payoutLoad} style={styles.missing} />}
      {status === 'failed' ? (
        <Notice tone="danger" message={friendlyWalletError(load.failure)}>
          <TextButton title={swapRetry} onPress={() => void reload()} />
        </Notice>
      ) : !rows ? (
        <SkeletonRows count={3} />
      ) : rows.length > 0 ? (
        <RowsCard>
          {rows.map((row, index) => (
            <ActivityRow key={index} row={row} />
          ))}
        </RowsCard>
      ) : payoutLoad.data || !hasPayouts(assetId) ? (
        <Card>
          <EmptyState icon="minus" title={activity.noActivity} subtitle={activity.noAssetActivityText} />
        </Card>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 44 },
  link: { alignSelf: 'stretch', justifyContent: 'center' },
  missing: { marginBottom: 8 },
});
