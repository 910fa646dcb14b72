/*
 * Turns the dates and amounts of the income figures into named bars, or shows a note when there
 * are no dates.
 */
import { useLocale } from '@/i18n/appLanguage';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import type { SellerAnalytics } from '@/seller/home/SellerInfo';
import { BarChart } from '@/seller/reports/charts/BarChart';
import { NoGraph } from '@/seller/reports/NoGraph';
import { reportsStrings } from '@/seller/reports/reportsStrings';

import { ReportCard } from './ReportCard';

/** A bar for each date, under the name of its month. */
export function IncomeStatsChart({ data }: { data: SellerAnalytics['revenueStatics'] | undefined }) {
  const { incomeStatistics } = usePack(reportsStrings);
  const locale = useLocale();
  // Dates and amounts are two lists matched by place, and a date without an amount counts as 0.
  // Two dates in one month give two bars of the same name.
  const bars = (data?.x ?? []).map((date, place) => ({
    name: localDate(date, locale).format('MMM'),
    value: data?.y[place] ?? 0,
  }));
  return (
    <ReportCard title={incomeStatistics}>
      {bars.length > 0 ? <BarChart label={incomeStatistics} bars={bars} /> : <NoGraph />}
    </ReportCard>
  );
}
