/*
 * Shows one dollar amount twice, through `TokenAmount` in the given currency and as plain dollars.
 */
import { convertBlance } from '@/core/format/money/amounts';
import { sb } from '@/seller/kit/sb';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { TokenAmount } from './TokenAmount';

/** An amount in its token, and in dollars beside it. */
export function EntryPrice({ dollars, currency }: { dollars: number; currency: string }) {
  // The `$` before the brace is text on screen, not part of a template.
  return (
    <View style={styles.row}>
      <TokenAmount dollars={dollars} currency={currency} />
      <Text style={sb.meta}>${convertBlance(dollars)}</Text>
    </View>
  );
}

/**
 * Wraps, so a long amount moves the dollars to a second line.
 */
const styles = StyleSheet.create({
  row: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
  },
});
