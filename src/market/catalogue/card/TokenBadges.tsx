/*
 * Draws a row of overlapping coin icons, hidden from screen readers. The token is the key, so a
 * list must not repeat one.
 */
import { getCoinIcon } from '@/core/coins/useGetIcon';
import type { StoreToken } from '@/market/catalogue/storeTokens';
import { Image, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

export function TokenBadges({ tokens }: { tokens: readonly StoreToken[] }) {
  return (
    <View aria-hidden style={styles.row}>
      {tokens.map((token) => (
        <Image key={token} source={getCoinIcon(token)} style={styles.coin} />
      ))}
    </View>
  );
}

/**
 * Each coin is pulled back by 6, so the next starts 16 after the last; the row's equal padding
 * keeps the first inside.
 */
const OVERLAP = 6;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingStart: OVERLAP },
  coin: {
    width: 22,
    height: 22,
    marginStart: -OVERLAP,
    borderRadius: 11,
    borderWidth: 1.5,
    borderColor: P.surface,
    backgroundColor: P.surfaceAlt,
  },
});
