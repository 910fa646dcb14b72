/*
 * Lists the categories of the month in a card, each with its share as a number and as a bar.
 * Without categories, only the heading shows.
 */
import { usePack } from '@/i18n/usePack';
import type { SellerAnalytics } from '@/seller/home/SellerInfo';
import { sb } from '@/seller/kit/sb';
import { SellerPill } from '@/seller/kit/SellerPill';
import { reportsStrings } from '@/seller/reports/reportsStrings';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { ProgressBar } from '@/ui/states/ProgressBar';
import { P } from '@/ui/theme/P';

import { ReportCard } from './ReportCard';

export function TopProductsCard({ data }: { data: Partial<SellerAnalytics> }) {
  const { topProductsUnit } = usePack(reportsStrings);
  // `percent` runs to 100 while the bar is given a fraction, so 25 is written '25 %' and drawn as
  // 0.25. The place is the key, so two categories may have the same name.
  return (
    <ReportCard title={topProductsUnit}>
      {data.categoryData?.map(({ name, percent }, place) => (
        <View key={place} style={styles.category}>
          <View style={sb.between}>
            <Text numberOfLines={1} style={[sb.body, styles.name]}>
              {name}
            </Text>
            <SellerPill tone="plain" label={`${percent} %`} />
          </View>
          <ProgressBar label={name} progress={percent / 100} style={styles.bar} />
        </View>
      ))}
    </ReportCard>
  );
}

/**
 * A long name shrinks, and the percentage beside it stays whole.
 */
const styles = StyleSheet.create({
  category: { gap: 6 },
  name: { flexShrink: 1 },
  bar: {
    height: 14,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 6,
    backgroundColor: P.surfaceAlt,
  },
});
