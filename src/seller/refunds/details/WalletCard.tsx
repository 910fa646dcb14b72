/*
 * Shows the user's name and one dollar figure for the wallet. Two thunks ask for prices and
 * balances, while the figure itself is read through useTotalInternalPrice. As long as a figure of
 * 0 could also mean that something was not read, a dash stands in its place.
 */
import { useState } from 'react';

import { currencyFormatter } from '@/core/format/money/amounts';
import { useTotalInternalPrice } from '@/core/format/totalInternalPrice';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useOnLine } from '@/lib/useOnLine';
import { getConinsPrice, getUserBalances } from '@/money/banking/balanceThunks';
import { useIsWatched } from '@/navigation/useIsWatched';
import { sb } from '@/seller/kit/sb';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { refundDetailsStrings } from './refundDetailsStrings';

/** What all of the seller's own balances are worth. */
export function WalletCard() {
  const strings = usePack(refundDetailsStrings);
  const dispatch = useAppDispatch();
  const total = useTotalInternalPrice();
  const hasPrices = useAppSelector((state) => state.bankingReducer.coinPrices.length > 0);
  // Takes the value getUserBalances resolves to, and is set anew after each read. A total of 0
  // counts as known only with this true and prices in the store: $0 then, a dash otherwise. A
  // total of 12.5 is shown either way.
  const [hasBalances, setHasBalances] = useState(false);
  const isWatched = useIsWatched();
  const username = useCurrentUser()?.username ?? '';

  // Both reads are handed to useOnLine together with isWatched, and neither waits for the other.
  useOnLine(isWatched, () => {
    void dispatch(getConinsPrice());
    void dispatch(getUserBalances()).then(setHasBalances);
  });

  // What is not read yet adds up to nothing, too.
  const isKnown = total > 0 || (hasPrices && hasBalances);

  return (
    <View style={sb.card}>
      <Text role="heading" style={sb.cardTitle}>
        {strings.internal_wallet}
      </Text>
      <View style={styles.row}>
        <View style={sb.iconBtn}>
          <Icon name="credit-card" size={18} color={P.onYellow} />
        </View>
        <View style={styles.texts}>
          <Text style={sb.meta}>{`@${username}`}</Text>
          <Text style={sb.title}>
            {isKnown ? `$${currencyFormatter(total, { maximumFractionDigits: 2 })} ${strings.USDTQVR}` : '—'}
          </Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 10 },
  texts: { flex: 1 },
});
