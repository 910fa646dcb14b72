/*
 * Renders a card with up to two rows, one leading to the gift cards and one to the bank orders.
 * Each row hangs on its own feature switch. The component loads nothing itself: the count and the
 * sums come from the summary its parent passes in, and while that is undefined the gift card row
 * still shows and can be pressed, only without figures.
 */
import { useFeature } from '@/config/appConfigStore';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { balanceStrings } from '@/money/balance/balanceStrings';
import { RowsCard } from '@/money/balance/RowsCard';
import { giftSums } from '@/money/giftCards/giftMoney';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandRow } from '@/ui/rows/BrandRow';

import type { GiftCardSummary } from './loadWallet';

export function WalletLinks({ giftCards }: { giftCards: GiftCardSummary | undefined }) {
  const s = usePack(balanceStrings);
  const hasGiftCards = useFeature('giftCards');
  const hasBankTransfers = useFeature('fundJoin');
  // With both switches off, going on would draw a card with no rows in it.
  if (!hasGiftCards && !hasBankTransfers) return null;

  return (
    <RowsCard>
      {hasGiftCards && (
        <BrandRow
          icon="gift"
          label={s.walletGiftCards}
          sub={giftCards && fill(s.walletGiftCardsActive, { count: giftCards.count })}
          value={giftCards && giftSums(giftCards.balances, giftCards.currency)}
          onPress={() => navigate(screens.giftCards)}
        />
      )}
      {hasBankTransfers && (
        <BrandRow icon="repeat" label={s.walletBankTransfers} onPress={() => navigate(screens.bankOrders)} />
      )}
    </RowsCard>
  );
}
