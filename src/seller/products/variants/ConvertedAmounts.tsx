/*
 * Turns typed dollars into a row of coin amounts. The text is parsed once, then each coin looks up
 * its own rate and divides by it, so 10 dollars at a rate of 2 give 5 coins.
 */
import { convertBlance } from '@/core/format/money/amounts';
import { parseAmount } from '@/lib/amount';
import { useDollarsPer } from '@/money/region/useDollarsPer';
import { sb } from '@/seller/kit/sb';
import { StyleSheet, Text, View } from '@/ui/primitives';

/** One without a known rate is left out. */
function Converted({ dollars, token, label = token }: { dollars: number; token: string; label?: string }) {
  // A rate of 0 counts as unknown too, which keeps the division from giving Infinity.
  const rate = useDollarsPer(token);
  return rate ? <Text style={sb.mono}>{`${convertBlance(dollars / rate)} ${label}`}</Text> : null;
}

/** What a typed amount of dollars is worth in coins. */
export function ConvertedAmounts({ typed }: { typed: string }) {
  // Empty or unreadable text counts as 0.
  const dollars = parseAmount(typed)?.toNumber() ?? 0;
  return (
    <View style={styles.row}>
      <Converted dollars={dollars} token="QVR" label="vCVQ" />
      <Converted dollars={dollars} token="USDT" />
      <Converted dollars={dollars} token="ETH" />
      <Converted dollars={dollars} token="PEPE" />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 14 } });
