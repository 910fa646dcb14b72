/*
 * Loads the store report for a period and shows a card for each report key. The route, the store
 * dropdown and the date range all feed the key of one load, so a change in any of them asks for
 * another report. Pressing a card's button passes its already loaded series and the day count on
 * to the sales screen, which needs no request of its own.
 */
import dayjs from 'dayjs';
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { isoDay } from '@/lib/isoDay';
import { useLoad } from '@/lib/useLoad';
import { useToday } from '@/lib/useToday';
import { CustomDropdown } from '@/market/catalogue/controls/CustomDropdown';
import { useSellerStores } from '@/market/store/useSellerStores';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { Analytics } from '@/seller/home/Analytics';
import { storeChoices } from '@/seller/kit/storeChoices';
import { reportsStrings } from '@/seller/reports/reportsStrings';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';

import { readStoreReport, REPORT_KEYS } from './AnalyticsSeries';
import { DateRange } from './DateRange';
import { GraphCard } from './GraphCard';
import { dayCountOf, type Period } from './reportPeriod';

/**
 * With 30, a report opened on 31 March starts on 1 March.
 */
const DAYS_AT_FIRST = 30;

/** One day alone would leave each chart with a single dot. */
const lastDays = (today: number): Period => ({
  start: dayjs(today).subtract(DAYS_AT_FIRST, 'day').toDate(),
  end: new Date(today),
});

/** What the seller's stores, or one of them, sold between two days. */
export function ReportsStore() {
  const { reportData } = useRouteParams(screens.reportsStore);
  const strings = usePack(reportsStrings);
  const stores = useSellerStores();
  // Undefined until a store is picked, and the request then goes out without a store.
  const [storeId, setStoreId] = useState<string>();
  // Holds only the ends that were picked, so that choosing a start does not freeze the end.
  const [chosen, setChosen] = useState<Partial<Period>>({});
  // An end that nobody chose moves on with the days.
  const period = { ...lastDays(useToday()), ...chosen };
  // The dates are new objects on each render. As day texts they stay equal through the day, which
  // keeps the load key steady.
  const [from, to] = [isoDay(period.start), isoDay(period.end)];
  const report = useLoad(['store-report', reportData, storeId, from, to], async () => {
    // Only the number 1 selects getAnalyticsList; a missing or other value takes getAnalytics1.
    // Both are called with the same arguments, and readStoreReport leaves out keys without data,
    // whose cards then show no graph.
    const fetchReport = reportData === 1 ? Analytics.getAnalyticsList : Analytics.getAnalytics1;
    return readStoreReport(await fetchReport(storeId, from, to));
  });

  return (
    <BrandScreen
      title={strings.reporTiltle}
      contentStyle={styles.page}
      refresh={report}
      right={
        <CustomDropdown
          options={storeChoices(strings.everyStore, stores.data)}
          onSelect={({ value }) => setStoreId(value)}
        />
      }
    >
      <DateRange period={period} onChange={(dates) => setChosen((now) => ({ ...now, ...dates }))} />
      <Loaded source={report}>
        {(series) =>
          REPORT_KEYS.map((key) => (
            <GraphCard
              key={key}
              item={series[key]}
              onPressStockBtn={() =>
                navigate(screens.salesStore, {
                  reportData: key,
                  data: series[key],
                  dayCounts: dayCountOf(period),
                })
              }
            />
          ))
        }
      </Loaded>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ page: { gap: 14 } });
