/*
 * Draws the upper part of a coin's market screen from two sources: the coin from the route, with
 * the amount held, and the market state from useCoinMarket. It keeps no state of its own. Both
 * segmented controls report to the market object, which answers with a new series, view or range
 * for the chart. The price serves twice, as the headline and to value the holding.
 */
import { currencyFormatter } from '@/core/format/money/amounts';
import { usePack } from '@/i18n/usePack';
import { readNumber } from '@/lib/read';
import { Figure } from '@/money/balance/Figure';
import { coinMarketStrings } from '@/money/market/coinMarketStrings';
import { Card } from '@/ui/Card';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { CoinInfo } from './CoinInfo';
import { CoinLogo } from './CoinLogo';
import { MarketChart } from './MarketChart';
import type { CoinMarket } from './useCoinMarket';

/**
 * The values are days, passed on unchanged to the chart request and to the filter of the member's
 * movements. A month counts as 30 days, so 3M is 90.
 */
const RANGES = [
  { label: '24H', value: 1 },
  { label: '7D', value: 7 },
  { label: '1M', value: 30 },
  { label: '3M', value: 90 },
  { label: '6M', value: 180 },
  { label: '1Y', value: 365 },
];

/**
 * The default covers only undefined, so a change that has not loaded yet is formatted as 0.
 */
const precise = (value = 0) => currencyFormatter(value, { maximumFractionDigits: 6 });

/** The price, the chart with its choices, and the member's holding. */
export function CoinOverview({ coin, market }: { coin: CoinInfo; market: CoinMarket }) {
  const strings = usePack(coinMarketStrings);
  const { info } = market;
  // Until the info arrives, or if it never does, the headline reads $0 and the holding is valued
  // at 0.
  const price = info?.current_price ?? 0;
  // The route allows a number or a string here, so it is read as a number before the
  // multiplication: 0.5 held at a price of 2000 gives a value of 1000.
  const holding = readNumber(coin.amount) ?? 0;
  // Strictly above 0: an unchanged or still unknown price takes the red colour.
  const isRising = (info?.price_change_percentage_1h ?? 0) > 0;
  // `as const` keeps the values as the literals 'price' and 'balance', which chooseView expects,
  // instead of widening them to string.
  const views = [
    { value: 'price', label: strings.Price },
    { value: 'balance', label: strings.balance },
  ] as const;

  return (
    <View style={styles.overview}>
      <View style={styles.row}>
        <CoinLogo coin={coin} size={55} />
        <View>
          <Typography variant="display">{`$${price}`}</Typography>
          <View style={styles.change}>
            <Typography color="mute">{strings.change}</Typography>
            <Typography
              variant="strong"
              color={isRising ? 'success' : 'redText'}
              style={styles.percent}
            >{`${precise(info?.price_change_percentage_1h_in_currency)}%`}</Typography>
          </View>
        </View>
      </View>
      <BrandSegmented options={views} value={market.view} onChange={market.chooseView} />
      <MarketChart series={market.series} loading={market.isChartLoading} lineColor={coin.lineColor} />
      <BrandSegmented
        options={RANGES}
        value={market.days}
        onChange={market.chooseDays}
        style={styles.ranges}
      />
      <Card style={styles.row}>
        <Figure label={coin.symbol?.toUpperCase() ?? ''} value={precise(holding)} />
        <View style={styles.divider} />
        <Figure label={strings.value} value={`$${precise(holding * price)}`} />
      </Card>
    </View>
  );
}

/**
 * The percentage is held left to right, so that its sign and digits keep their order in a
 * right-to-left language.
 */
const styles = StyleSheet.create({
  overview: { gap: 12, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  change: { flexDirection: 'row', gap: 6 },
  percent: { writingDirection: 'ltr' },
  ranges: { justifyContent: 'space-between', columnGap: 2 },
  divider: { alignSelf: 'stretch', width: 1, backgroundColor: P.line },
});
