/*
 * Draws a card with the coin's full title and its logo; Market puts it in place of the movements
 * while the currency section is chosen.
 */
import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { type CoinInfo, coinTitle } from './CoinInfo';
import { CoinLogo } from './CoinLogo';

export function AboutCurrency({ coin }: { coin: CoinInfo }) {
  return (
    <Card style={styles.card}>
      <Typography variant="heading" style={styles.title}>
        {coinTitle(coin)}
      </Typography>
      <CoinLogo coin={coin} size={31} />
    </Card>
  );
}

/**
 * The title takes the spare width, which pushes the logo to the far edge.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, margin: 16 },
  title: { flex: 1 },
});
