/*
 * Composes the page of one asset, looked up in the portfolio by the id in the route. Without a
 * match the page shows a loading or a not-found state. With one, the asset feeds the balance, the
 * price panel and the money actions, while its id and the portfolio's readCount go to the activity
 * list.
 */
import { useFeature } from '@/config/appConfigStore';
import { usePack } from '@/i18n/usePack';
import { MoneyActions } from '@/money/wallet/portfolio/MoneyActions';
import { portfolioStrings } from '@/money/wallet/portfolio/portfolioStrings';
import { usePortfolio } from '@/money/wallet/portfolio/usePortfolio';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { LoadingState } from '@/ui/states/LoadingState';

import { AssetActivity } from './AssetActivity';
import { AssetBalance } from './AssetBalance';
import { PricePanel } from './PricePanel';

export function WalletAssetDetail() {
  const strings = usePack(portfolioStrings);
  const assetId = useRouteParams(screens.walletAssetDetail)?.assetId;
  const isWithdrawLive = useFeature('vtokenWithdraw');
  const { portfolio, readCount } = usePortfolio();
  // Undefined while there is no portfolio, and also when no id matches, as with a route that
  // carries no assetId.
  const asset = portfolio?.assets.find(({ id }) => id === assetId);

  // The portfolio tells the two cases apart: if it is there, the id is unknown; if not, there is
  // nothing to search yet.
  if (!asset)
    return (
      <BrandScreen>
        {portfolio ? <EmptyState icon="search" title={strings.notFound} /> : <LoadingState />}
      </BrandScreen>
    );

  // Withdrawing needs both the USDC id and the vtokenWithdraw feature; the other actions follow
  // flags on the asset.
  return (
    <BrandScreen
      title={asset.name}
      right={<TokenIcon symbol={asset.symbol} size={28} />}
      contentStyle={styles.content}
    >
      <AssetBalance asset={asset} />
      <PricePanel asset={asset} />
      <MoneyActions
        token={asset.id}
        send={asset.sendable}
        receive={asset.receivable}
        swap={asset.swappable}
        withdraw={asset.id === 'USDC' && isWithdrawLive}
      />
      <AssetActivity assetId={asset.id} readCount={readCount} />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ content: { gap: 16 } });
