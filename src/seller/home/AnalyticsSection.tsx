/*
 * Shows four key figures as tiles in a grid. Conversion rate and sales come from the month's
 * figures and carry a pill with their change, while the counts of stores and products come from
 * `sellerInfo` in the app store and have nothing to be compared with. A figure that is not there
 * yet is drawn as a dash, so that it cannot be mistaken for a real zero.
 */
import { getPercentageChange } from '@/core/format/getPercentageChange';
import { useAppSelector } from '@/core/store/useAppSelector';
import type { StringsOf } from '@/i18n/definePack';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { labelFit } from '@/ui/text/labelFit';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { sellerHomeStrings } from './sellerHomeStrings';
import type { Figure } from './SellerInfo';
import { useMonthFigures } from './useMonthFigures';

interface TileProps {
  label: string;
  /** Missing until the figures have been loaded. */
  value?: number;
  /** Adds how it changed since the period before. */
  compared?: Figure;
}

/**
 * Falling is the base look and rising is laid over it, so whatever `isUp` does not cover gets the
 * red pill and the down arrow.
 */
function ChangePill({ current, last }: Figure) {
  const { change, isUp } = getPercentageChange(current, last);
  // `change || 0` prints 0 for a change that is NaN or missing, so the pill does not read "NaN%".
  return (
    <View style={[styles.pill, isUp && styles.risingPill]}>
      <Text style={[styles.pillText, isUp && styles.risingText]}>
        {isUp ? '▲' : '▼'} {change || 0}%
      </Text>
    </View>
  );
}

/**
 * `??` gives the dash for a missing value and keeps a true 0. The pill depends on `compared`
 * alone, not on `value`.
 */
function Tile({ label, value, compared }: TileProps) {
  return (
    <View style={styles.tile}>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
        {value ?? '–'}
      </Text>
      <Text {...labelFit(label)} style={styles.label}>
        {label}
      </Text>
      {compared && <ChangePill {...compared} />}
    </View>
  );
}

/** The seller's four key figures. */
export function AnalyticsSection({ strings }: { strings: StringsOf<typeof sellerHomeStrings> }) {
  const { storeCount, productCount } = useAppSelector((state) => state.appReducer.sellerInfo);
  // Without figures the empty object leaves both names undefined, and the tiles then show a dash
  // and no pill.
  const { conversionRate, totalSales } = useMonthFigures().analytics ?? {};

  return (
    <View style={styles.grid}>
      <Tile label={strings.conversion} value={conversionRate?.current} compared={conversionRate} />
      <Tile label={strings.sales} value={totalSales?.current} compared={totalSales} />
      <Tile label={strings.totalAmountStore} value={storeCount} />
      <Tile label={strings.totalAmountOfProduct} value={productCount} />
    </View>
  );
}

/**
 * Two tiles fill a row: 2 × 40% leaves room for the gap and `flexGrow` takes up the rest, while a
 * third would need 120% and wraps.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginHorizontal: 20 },
  tile: {
    flexBasis: '40%',
    flexGrow: 1,
    padding: 16,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: P.line,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  value: { fontFamily: fonts.Anton, fontSize: 30, lineHeight: 40, color: P.ink },
  label: {
    fontFamily: fonts.Mono,
    fontSize: 11,
    letterSpacing: 1.2,
    textTransform: 'uppercase',
    color: P.mute,
  },
  pill: {
    alignSelf: 'flex-start',
    marginTop: 10,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 999,
    backgroundColor: P.red,
  },
  pillText: { fontFamily: fonts.Mono, fontSize: 11, color: P.onRed },
  risingPill: { backgroundColor: P.yellow },
  risingText: { color: P.onYellow },
});
