/*
 * Shows the wallet on a home page in one of two forms, chosen by `brand`. The classic form reads
 * the assets from the app's store, shows the largest with their worth and hourly change, and asks
 * for prices and balances when the page comes into view. Those thunks return nothing to the card:
 * the rows change once the store does.
 */
import { formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { useStrings } from '@/i18n/useStrings';
import { useOnLine } from '@/lib/useOnLine';
import { getConinsPrice, getOutputTokenForUser, getUserBalances } from '@/money/banking/balanceThunks';
import type { BankingAsset } from '@/money/banking/BankingAsset';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { Card } from '@/ui/Card';
import { appGlyphs } from '@/ui/icons/appGlyphs';
import { Icon } from '@/ui/icons/Icon';
import { Tag } from '@/ui/marks/Tag';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { ListRow } from '@/ui/rows/ListRow';

import { SellerWallet } from './SellerWallet';
import { TitleSection } from './TitleSection';

const TOP_ASSETS = 3;

/**
 * A missing amount counts as 0, both for the order and for the worth.
 */
const amountOf = (asset: BankingAsset) => Number(asset.amount ?? 0);

function AssetRow({ asset }: { asset: BankingAsset }) {
  // The defaults make an asset without a price read as $0 and one without a change as 0%.
  const {
    current_price = 0,
    price_change_percentage_1h = 0,
    price_change_percentage_1h_in_currency = 0,
  } = asset.info;
  // A change of exactly 0 is not up, so it gets the red arrow. The label drops the sign, since the
  // arrow already tells the direction.
  const isUp = price_change_percentage_1h > 0;
  return (
    <ListRow
      leading={<TokenIcon symbol={asset.symbol} />}
      title={asset.name ?? asset.token ?? ''}
      subtitle={`$${formatTokenAmount(amountOf(asset) * current_price)}`}
      trailing={
        <Tag
          icon={isUp ? appGlyphs.GreenUpArrow : appGlyphs.RedDownArrow}
          tone={isUp ? 'success' : 'danger'}
          label={`${formatTokenAmount(Math.abs(price_change_percentage_1h_in_currency), 4)}%`}
        />
      }
    />
  );
}

/** The member's three largest holdings. */
function ClassicWallet({ titleIconColor }: { titleIconColor?: string }) {
  const strings = useStrings();
  const dispatch = useAppDispatch();
  const assets = useAppSelector((state) => state.bankingReducer.assets);
  // Sorting works in place, so it is done on a copy to leave the store's array untouched. Amounts
  // of 5, 40, 12 and 1 give 40, 12 and 5; the price plays no part.
  const largest = [...assets].sort((a, b) => amountOf(b) - amountOf(a)).slice(0, TOP_ASSETS);
  const isWatched = useIsWatched();

  // Also on the way back, as from a payment.
  useOnLine(isWatched, () => {
    // Not waited for, so prices and balances may arrive in either order.
    void dispatch(getConinsPrice());
    // The assets take their amounts from the stored balances: without any, each would read as nothing.
    void dispatch(getUserBalances()).then((haveCome) => {
      if (haveCome) void dispatch(getOutputTokenForUser());
    });
  });

  return (
    <>
      <TitleSection
        hideViewAll
        icon={<Icon {...appGlyphs.SwapIcon} size={24} color={titleIconColor} />}
        title={strings.wallet}
      />
      <Card>
        <ListRow chevron title={strings.wallet} onPress={() => navigate(screens.corvantaPayHome)} />
        {largest.map((asset, place) => (
          <AssetRow key={asset.symbol ?? place} asset={asset} />
        ))}
      </Card>
    </>
  );
}

interface Props {
  titleIconColor?: string;
  /** The seller's form: the two balances in place of the holdings. */
  brand?: boolean;
}

/** The wallet card of both home pages. */
export function MarketHomepage({ titleIconColor, brand = false }: Props) {
  // The icon colour reaches the classic form only.
  return brand ? <SellerWallet /> : <ClassicWallet titleIconColor={titleIconColor} />;
}
