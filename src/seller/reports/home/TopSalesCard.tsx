/*
 * Draws the countries' sales as a ring above a legend of names and percentages. The two come from
 * separate lists, `countryGraph` and `countryData`, which have to be in the same order for the
 * colours to match. The legend is drawn from its own list, also when the ring gives way to the
 * note.
 */
import { usePack } from '@/i18n/usePack';
import type { SellerAnalytics } from '@/seller/home/SellerInfo';
import { sb } from '@/seller/kit/sb';
import { DonutChart, sliceColor } from '@/seller/reports/charts/DonutChart';
import { NoGraph } from '@/seller/reports/NoGraph';
import { reportsStrings } from '@/seller/reports/reportsStrings';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { ReportCard } from './ReportCard';

/** Sales by country. A slice and its line in the legend have the same place, and so the same colour. */
export function TopSalesCard({ data }: { data: Partial<SellerAnalytics> }) {
  const { topSalesLocation } = usePack(reportsStrings);
  // When all of these are 0 or there are none, the slices would have no angle, so the card shows
  // the note instead.
  const values = (data.countryGraph ?? []).map(({ y }) => y);
  return (
    <ReportCard title={topSalesLocation}>
      {values.some((value) => value > 0) ? (
        <View style={styles.donut}>
          <DonutChart label={topSalesLocation} values={values} />
        </View>
      ) : (
        <NoGraph />
      )}
      {data.countryData?.map(({ name, percent }, place) => (
        <View key={place} style={[sb.row, styles.country]}>
          <View style={[styles.swatch, { backgroundColor: sliceColor(place) }]} />
          <Text numberOfLines={1} style={[sb.body, styles.name]}>
            {name}
          </Text>
          <Text style={sb.mono}>{percent}%</Text>
        </View>
      ))}
    </ReportCard>
  );
}

/**
 * The name takes the room left over, which lines the percentages up at the end of the row.
 */
const styles = StyleSheet.create({
  donut: { alignItems: 'center' },
  country: { gap: 10 },
  swatch: { width: 16, height: 16, borderRadius: 4 },
  name: { flex: 1 },
});
