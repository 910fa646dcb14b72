/*
 * Fills the chart area of an asset's page without drawing real prices. A priced asset gets its
 * symbol, a 7D tag and a decorative strip of bars above a note about the history; any other state
 * gets a centred title and text. The asset's fiatState alone picks the branch.
 */
import { usePack } from '@/i18n/usePack';
import type { PortfolioAsset } from '@/money/keys/portfolio/PortfolioAsset';
import { portfolioStrings } from '@/money/wallet/portfolio/portfolioStrings';
import { Card } from '@/ui/Card';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Each pair is a bar's height and the gap beneath it; neither comes from the asset. The heights
 * must differ from one another, because SparklinePlaceholder uses them as React keys.
 */
const BARS = [
  [28, 16],
  [52, 24],
  [36, 12],
  [64, 32],
  [44, 20],
  [56, 28],
  [72, 40],
  [48, 24],
];

function SparklinePlaceholder() {
  return (
    <View aria-hidden style={styles.strip}>
      {BARS.map(([height, marginBottom]) => (
        <View key={height} style={[styles.bar, { height, marginBottom }]} />
      ))}
    </View>
  );
}

/** The place of the price chart, which says why there is none. */
export function PricePanel({ asset: { symbol, fiatState } }: { asset: PortfolioAsset }) {
  const strings = usePack(portfolioStrings);

  if (fiatState === 'priced') {
    return (
      <Card style={styles.panel}>
        <View style={styles.top}>
          <Typography variant="mono">{symbol}</Typography>
          <Tag label="7D" />
        </View>
        <SparklinePlaceholder />
        <Typography variant="caption" style={styles.caption}>
          {strings.historySoon}
        </Typography>
      </Card>
    );
  }

  // Any state other than 'priced' and 'offchain' ends up with the listed-at-launch texts.
  const isVoucher = fiatState === 'offchain';
  return (
    <Card style={[styles.panel, isVoucher && styles.sunken]}>
      <Typography variant="title" color={isVoucher ? 'accent' : 'mute'} center>
        {isVoucher ? strings.voucherTitle : strings.listedAtLaunch}
      </Typography>
      <Typography color="mute" center>
        {isVoucher ? strings.voucherBody : strings.listedAtLaunchBody}
      </Typography>
    </Card>
  );
}

/**
 * The strip is 80 high and clips what rises above it: the pair [72, 40] reaches 112, so only the
 * lower 40 of that bar shows.
 */
const styles = StyleSheet.create({
  panel: { minHeight: 140, justifyContent: 'center', gap: 8 },
  sunken: { backgroundColor: P.surfaceAlt },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  strip: { flexDirection: 'row', alignItems: 'flex-end', gap: 6, height: 80, overflow: 'hidden' },
  bar: { flex: 1, borderRadius: 4, backgroundColor: P.surfaceAlt },
  caption: { alignSelf: 'flex-end' },
});
