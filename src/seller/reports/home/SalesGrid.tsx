/*
 * Shows four totals of the month as tiles, two in a row. Figures that are missing, as a whole or
 * one by one, read as 0.
 */
import { usePack } from '@/i18n/usePack';
import type { SellerAnalytics } from '@/seller/home/SellerInfo';
import { sb } from '@/seller/kit/sb';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { reportsStrings } from '@/seller/reports/reportsStrings';
import { StyleSheet, Text, View } from '@/ui/primitives';

export function SalesGrid({ data }: { data: SellerAnalytics['analytics'] | undefined }) {
  const { sellerTotalSales } = usePack(reportsStrings);
  const { orders, products, customers } = usePack(sellerStrings);
  // `||` rather than a bare value, or a missing total would read '$undefined'. The labels also
  // serve as keys, so no two may be the same in a language.
  const tiles = [
    { label: sellerTotalSales, value: `$${data?.totalSales.current || 0}` },
    { label: orders, value: String(data?.orders.current || 0) },
    { label: products, value: String(data?.products.current || 0) },
    { label: customers, value: String(data?.customers.current || 0) },
  ];
  return (
    <View style={styles.grid}>
      {tiles.map(({ label, value }) => (
        <View key={label} style={[sb.card, styles.tile]}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={sb.value}>
            {value}
          </Text>
          <Text numberOfLines={2} style={sb.eyebrow}>
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * Two tiles of 40% fit in a row and grow to fill it; a third would need 120% and wraps. Their own
 * margins are 0, so the grid alone sets the spacing.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginHorizontal: 20, marginBottom: 14 },
  tile: { flexGrow: 1, flexBasis: '40%', marginHorizontal: 0, marginBottom: 0, gap: 4 },
});
