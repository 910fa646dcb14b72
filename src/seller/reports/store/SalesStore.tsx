/*
 * Shows a single series at full size, with its total and the length of its period. Everything
 * comes from the route parameters that the store report passed along, so nothing is loaded here.
 * Without a series only the period card is shown.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { TimeChart } from '@/seller/reports/charts/TimeChart';
import { reportsStrings } from '@/seller/reports/reportsStrings';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { type AnalyticsSeries, pointsOf } from './AnalyticsSeries';

const LINE_COLOR = '#4D5EC0';
const INSET = 50;

/**
 * A money total gets a dollar sign, so 312.5 reads $312.50, and a missing amount counts as 0.
 * Where no point can be drawn, the chart gets one zero point instead of being left out.
 */
function GraphCard({ item, isMoney }: { item: AnalyticsSeries; isMoney: boolean }) {
  // Read once when the card mounts, so the stand-by point keeps its time across renders.
  const [now] = useState(Date.now);
  const points = pointsOf(item);
  return (
    <Card>
      <Typography variant="caption">{item.headerTitle}</Typography>
      <Typography variant="title">
        {isMoney && '$'}
        {(item.amount ?? 0).toFixed(2)}
      </Typography>
      <TimeChart
        label={item.headerTitle}
        points={points.length > 0 ? points : [{ time: now, value: 0 }]}
        color={LINE_COLOR}
        inset={INSET}
      />
    </Card>
  );
}

/** One series of the store report by itself. */
export function SalesStore() {
  // A missing day count becomes 0, which hides the text beside the calendar icon.
  const { reportData, data, dayCounts = 0 } = useRouteParams(screens.salesStore);
  const strings = usePack(reportsStrings);
  return (
    <BrandScreen title={strings.sales} contentStyle={styles.page}>
      <Card style={styles.period}>
        <Icon name="calendar" size={18} />
        {dayCounts > 0 && <Typography>{fill(strings.dayCount, { n: dayCounts })}</Typography>}
      </Card>
      {data && <GraphCard item={data} isMoney={reportData !== 'orderAnalytics'} />}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  page: { gap: 14 },
  period: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    paddingVertical: 10,
  },
});
