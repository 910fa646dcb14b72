/*
 * Shows the total of bitcoin paid and rAVUD credited as one row, which opens the history. One load
 * feeds both: the row adds up the paid invoices only, while the sheet gets the whole load. The row
 * reloads it when `refreshKey` changes and again when the history is opened.
 */
import { sumBy } from 'es-toolkit';

import { useFeature } from '@/config/appConfigStore';
import { money } from '@/core/format/money/money';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useTurn } from '@/lib/useTurn';
import { RowsCard } from '@/money/balance/RowsCard';
import { Btc } from '@/money/payments/bitcoin/Btc';
import { trimmedBtcText } from '@/money/payments/bitcoin/btcAmounts';
import { btcStrings } from '@/money/payments/bitcoin/btcStrings';
import { useBitcoin } from '@/money/payments/bitcoin/useBitcoin';
import { BtcLogo } from '@/ui/marks/BtcLogo';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';

import { BtcHistorySheet } from './BtcHistorySheet';

/** The bitcoin that the member has sent so far. It loads again whenever `refreshKey` changes. */
export function BtcPositionRow({ refreshKey }: { refreshKey: unknown }) {
  const s = usePack(btcStrings);
  const isOn = useFeature('bitcoin');
  const { available } = useBitcoin(isOn);
  // `isOn` also decides the key: with the feature off it is null instead of a name to load under.
  const invoices = useLoad(isOn ? ['btc-invoices'] : null, Btc.mine);
  const history = useSheet();
  // Before any data is there this is an empty list, so the sums below give 0.
  const paid = invoices.data?.filter(({ btcPaid }) => btcPaid > 0) ?? [];
  useOnChange(refreshKey, invoices.reload);

  function openHistory() {
    // Not awaited: the sheet opens at once, and the newer list comes in through the shared
    // `invoices`.
    void invoices.reload();
    history.open();
  }

  const isLate = useTurn(invoices.status === 'loading', invoices.status === 'failed');
  // Whoever has paid before keeps the row, and with it the history, even when bitcoin is not
  // available now. The sheet is left out together with the row.
  if (isLate || (!available && paid.length === 0)) return null;

  // Payments of 0.1 and 0.2 add up to 0.30000000000000004 in floating point; `trimmedBtcText`
  // rounds to eight decimals and shows "0.3 BTC".
  return (
    <>
      <RowsCard>
        <ListRow
          chevron
          leading={<BtcLogo size={38} />}
          title={s.btcPosTitle}
          subtitle={paid.length > 0 ? s.btcPosHint : s.btcPosHintEmpty}
          subtitleLines={0}
          trailing={
            <View style={styles.totals}>
              <Typography variant="strong">
                {trimmedBtcText(sumBy(paid, ({ btcPaid }) => btcPaid))}
              </Typography>
              <Typography variant="caption">
                {fill(s.btcPosCredited, { n: money(sumBy(paid, ({ creditedRavud }) => creditedRavud)) })}
              </Typography>
            </View>
          }
          onPress={openHistory}
        />
      </RowsCard>
      <BtcHistorySheet {...history.props} invoices={invoices} />
    </>
  );
}

const styles = StyleSheet.create({ totals: { alignItems: 'flex-end' } });
