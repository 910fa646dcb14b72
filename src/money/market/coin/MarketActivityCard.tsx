/*
 * Draws one movement of a coin as a card: logo, coin name and kind on one side, the two amounts on
 * the other. The kind is worked out once from the movement and then decides icon, colour and label
 * together. The amounts come ready-made from the shared history formatters.
 */
import {
  getTransactionHistoryAmount,
  getTransactionHistoryConvertAmount,
} from '@/core/format/transactionHistory';
import { usePack } from '@/i18n/usePack';
import type { PayTransaction } from '@/money/banking/PayTransaction';
import { coinMarketStrings } from '@/money/market/coinMarketStrings';
import { dollarSignOf, KIND_LOOKS, kindOf } from '@/money/wallet/history/payments/describeMovement';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { CoinLogo } from './CoinLogo';

export function MarketActivityCard({ item, coinName }: { item: PayTransaction; coinName: string }) {
  const strings = usePack(coinMarketStrings);
  // The kind is a key into both KIND_LOOKS and the string pack, so a new kind needs an entry in
  // each.
  const kind = kindOf(item);
  const { color, glyph } = KIND_LOOKS[kind];
  // Put before both amounts, so they carry the same sign or none.
  const dollar = dollarSignOf(item);

  // CoinLogo gets a symbol but no image, so it falls back to the app's own icon for that symbol.
  return (
    <Card style={styles.card}>
      <CoinLogo coin={{ symbol: item.tokenSymbol }} size={31} />
      <View style={styles.texts}>
        <Typography variant="strong" numberOfLines={1}>
          {coinName}
        </Typography>
        <View style={styles.kind}>
          <Icon {...glyph} size={16} color={P[color]} />
          <Typography variant="caption" color={color}>
            {strings[kind]}
          </Typography>
        </View>
      </View>
      <View style={styles.figures}>
        <Typography
          variant="strong"
          color="redText"
        >{`${dollar}${getTransactionHistoryAmount(item)}`}</Typography>
        <Typography variant="caption">{`${dollar}${getTransactionHistoryConvertAmount(item)} ${item.tokenSymbol?.toUpperCase() ?? ''}`}</Typography>
      </View>
    </Card>
  );
}

/**
 * The card brings its own side margins, because Market gives the list only a bottom padding.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, marginHorizontal: 16, marginBottom: 8 },
  texts: { flex: 1 },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  figures: { alignItems: 'flex-end' },
});
