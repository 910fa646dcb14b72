/*
 * Draws one series of the store report as a card with its title, total and smooth chart. The
 * series is turned into points first, and that result decides between the chart and an empty card.
 * The button hands control back to the parent, which knows where the trend leads.
 */
import { usePack } from '@/i18n/usePack';
import { TimeChart } from '@/seller/reports/charts/TimeChart';
import { NoGraph } from '@/seller/reports/NoGraph';
import { reportsStrings } from '@/seller/reports/reportsStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { type AnalyticsSeries, pointsOf } from './AnalyticsSeries';

interface Props {
  item: AnalyticsSeries | undefined;
  onPressStockBtn: () => void;
}

export function GraphCard({ item, onPressStockBtn }: Props) {
  const { showTrend } = usePack(reportsStrings);
  const points = item ? pointsOf(item) : [];
  // A series can be present and still have nothing to draw: pointsOf cuts x to the length of y and
  // drops times that cannot be parsed.
  if (!item || points.length === 0)
    return (
      <Card>
        <NoGraph />
      </Card>
    );
  // A missing amount leaves the total blank, unlike a real 0, which reads 0.00.
  return (
    <Card>
      <View style={styles.header}>
        <View style={styles.texts}>
          <Typography variant="caption">{item.headerTitle}</Typography>
          <Typography variant="title">{item.amount?.toFixed(2)}</Typography>
        </View>
        <IconButton
          icon="trending-up"
          variant="soft"
          label={`${showTrend}: ${item.headerTitle}`}
          onPress={() => onPressStockBtn()}
        />
      </View>
      <TimeChart isSmooth label={item.headerTitle} points={points} color={P.success} />
    </Card>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  texts: { flex: 1 },
});
