/*
 * Shows the member's portfolio: the total in dollars, the buttons that move money, the shares card
 * and a row for each listed asset. `usePortfolio` supplies the data and the refresh; until there
 * is a portfolio, the total is a dash and skeleton rows stand in for the list. It works as a page
 * with its own scrolling and pull to refresh, or embedded in another page, which asks for a new
 * read by changing `refreshCount`.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { withProfileGate } from '@/accounts/profile/withProfileGate';
import { useFeature } from '@/config/appConfigStore';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { usePack } from '@/i18n/usePack';
import { useOnChange } from '@/lib/useOnChange';
import { useOnLine } from '@/lib/useOnLine';
import { RowsCard } from '@/money/balance/RowsCard';
import { getConinsPrice } from '@/money/banking/balanceThunks';
import type { Portfolio, PortfolioAsset } from '@/money/keys/portfolio/PortfolioAsset';
import { CvrqSharesCard } from '@/money/shares/CvrqSharesCard';
import { useIsWatched } from '@/navigation/useIsWatched';
import { withScreenErrorBoundary } from '@/ui/errors/withScreenErrorBoundary';
import { useRefreshControl } from '@/ui/list/useRefreshControl';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { SkeletonRows } from '@/ui/states/SkeletonRows';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';

import { AssetRow } from './AssetRow';
import { dollarText } from './assetTexts';
import { ConnectBanner } from './ConnectBanner';
import { MoneyActions } from './MoneyActions';
import { PolGasBanner } from './PolGasBanner';
import { portfolioStrings } from './portfolioStrings';
import { usePortfolio } from './usePortfolio';

/**
 * CVQ never gets a row. An on-chain asset otherwise does, and one of another kind only while
 * crypto rewards are enabled. The total above the rows is not affected by this filter.
 */
const isListed = ({ id, kind }: PortfolioAsset) =>
  id !== 'CVQ' && (kind === 'onchain' || isCryptoRewardsEnabled());

/**
 * The zero must have been read: a balance that could not be read may also stand at 0, but with
 * `available` false, and must not raise the gas warning.
 */
const lacksGas = ({ hasSmartAccount, assets }: Portfolio) =>
  hasSmartAccount &&
  assets.some(({ id, available, balanceNumber }) => id === 'POL' && available && balanceNumber === 0);

interface Props {
  /** Inside a page that does the scrolling. */
  embedded?: boolean;
  /** Raised by that page to have the balances read again. */
  refreshCount?: number;
}

function PortfolioWidget({ embedded = false, refreshCount = 0 }: Props) {
  const strings = usePack(portfolioStrings);
  const insets = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const isWatched = useIsWatched();
  const canWithdraw = useFeature('vtokenWithdraw');
  const { portfolio, hasSmartAccount, refreshing, refresh } = usePortfolio();
  const refreshControl = useRefreshControl({ refreshing, refresh });

  // Goes through `refresh`, so a read asked for by the surrounding page counts as a pull and sets
  // `refreshing`.
  useOnChange(refreshCount, refresh);
  useOnLine(isWatched, () => dispatch(getConinsPrice()));

  const content = (
    <View style={styles.content}>
      <View>
        <Typography variant="eyebrow" color="redText">
          {strings.eyebrow}
        </Typography>
        <AntonText size={48}>{dollarText(portfolio?.totalFiat)}</AntonText>
        <Typography variant="caption">{strings.totalCaption}</Typography>
      </View>
      <MoneyActions send receive withdraw={canWithdraw} seller />
      <CvrqSharesCard />
      <Typography variant="eyebrow" role="heading" style={styles.heading}>
        {strings.assets}
      </Typography>
      {portfolio && lacksGas(portfolio) && <PolGasBanner />}
      {!hasSmartAccount && <ConnectBanner />}
      {portfolio ? (
        <RowsCard>
          {portfolio.assets.filter(isListed).map((asset) => (
            <AssetRow key={asset.id} asset={asset} />
          ))}
        </RowsCard>
      ) : (
        <SkeletonRows count={4} />
      )}
    </View>
  );
  // The refresh control is left out here, since the surrounding page scrolls. This return has to
  // stay below the hooks, which must run in the same order in both forms.
  if (embedded) return content;

  return (
    <ScrollView
      contentContainerStyle={[styles.page, { paddingTop: insets.top }]}
      refreshControl={refreshControl}
    >
      {content}
    </ScrollView>
  );
}

/**
 * The boundary is outermost, so it also catches an error thrown while the profile gate renders.
 */
export const WalletPortfolio = withScreenErrorBoundary(withProfileGate(PortfolioWidget), 'WalletPortfolio');

const styles = StyleSheet.create({
  page: { padding: 16 },
  content: { gap: 12, paddingTop: 12 },
  heading: { marginTop: 8 },
});
