/*
 * Shows the fee and what is left after it, both taken from one quote. The two lines stay in place
 * without a quote, and the formatter is then given undefined. The fee's token is up to the caller,
 * while the received amount is marked as USDC.
 */
import { formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { Quote } from './quoteAfterFee';

interface Props {
  quote: Quote | undefined;
  feeLabel: string;
  feeToken: string;
  receiveLabel: string;
}

/**
 * For 100 typed, `quoteAfterFee` gives a fee of 1 and 99 to receive. Without an argument
 * `toFixed()` neither rounds nor writes an exponent.
 */
export function QuoteCard({ quote, feeLabel, feeToken, receiveLabel }: Props) {
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Typography color="mute">{feeLabel}</Typography>
        <Typography>{`${formatTokenAmount(quote?.fee.toFixed())} ${feeToken}`}</Typography>
      </View>
      <View style={styles.line}>
        <Typography color="mute">{receiveLabel}</Typography>
        <Typography
          variant="strong"
          color="success"
        >{`${formatTokenAmount(quote?.receive.toFixed())} USDC`}</Typography>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
});
