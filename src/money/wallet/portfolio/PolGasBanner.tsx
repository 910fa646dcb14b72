/*
 * Draws a card saying that transactions on Polygon cost POL, so USDC cannot be sent without it. It
 * takes no props and checks no balance: the page that renders it decides when POL is lacking, as
 * `WalletPortfolio` does through `lacksGas`.
 */
import { usePack } from '@/i18n/usePack';
import { Card } from '@/ui/Card';
import { EyebrowPill } from '@/ui/marks/EyebrowPill';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';

import { portfolioStrings } from './portfolioStrings';

export function PolGasBanner() {
  const strings = usePack(portfolioStrings);
  return (
    <View role="note" aria-label={strings.gasLabel}>
      <Card style={styles.card}>
        <EyebrowPill label="POLYGON GAS" />
        <AntonText size={18}>TI SERVE POL PER TRANSARE.</AntonText>
        <Typography variant="caption">
          Le transazioni su Polygon richiedono POL come gas. Senza POL non puoi inviare USDC.
        </Typography>
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({ card: { gap: 6 } });
