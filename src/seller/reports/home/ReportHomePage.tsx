/*
 * Shows the seller's month as a column of report cards. On opening, it takes the figures already
 * stored, and only if there are none does it load the month itself. Both ways end in the same
 * `Loaded`, so the cards don't know where their data came from.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useLoad, withFields } from '@/lib/useLoad';
import { goBack } from '@/navigation/navigate';
import { fetchMonth } from '@/seller/home/fetchSellerInfo';
import { useMonthFigures } from '@/seller/home/useMonthFigures';
import { sb } from '@/seller/kit/sb';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { reportsStrings } from '@/seller/reports/reportsStrings';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Loaded } from '@/ui/states/Loaded';
import { P } from '@/ui/theme/P';

import { IncomeStatsChart } from './IncomeStatsChart';
import { RecentOrderCard } from './RecentOrderCard';
import { SalesGrid } from './SalesGrid';
import { TopProductsCard } from './TopProductsCard';
import { TopSalesCard } from './TopSalesCard';

/**
 * About one scroll event for each frame at 60 frames a second.
 */
const FRAME_MS = 16;

/** The month as the seller home last stored it, or loaded here where it has not yet. It stays as it was when the page opened. */
export function ReportHomePage() {
  const { sellerMode } = usePack(sellerStrings);
  const { analytics } = usePack(reportsStrings);
  const latest = useMonthFigures();
  // State keeps the first value it was given, so figures stored later don't change the cards while
  // someone reads them. `isStored` can't change either, and the page never switches between its
  // two sources.
  const [stored] = useState(latest);
  const isStored = stored.analytics !== undefined;
  // The key is null when the figures are stored. `withFields` then puts them in as the data of
  // this load.
  const month = useLoad<typeof latest>(isStored ? null : ['seller-month'], () => fetchMonth(new Date()));
  const [isScrolled, setScrolled] = useState(false);

  return (
    <SellerScreen eyebrow={sellerMode} title={analytics} onBack={goBack}>
      <View style={[styles.rule, isScrolled && styles.shownRule]} />
      <Loaded source={isStored ? withFields(month, { data: stored }) : month}>
        {(data) => (
          <ScrollView
            contentContainerStyle={sb.listContent}
            scrollEventThrottle={FRAME_MS}
            onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > 0)}
          >
            <SalesGrid data={data.analytics} />
            <IncomeStatsChart data={data.revenueStatics} />
            <TopSalesCard data={data} />
            <RecentOrderCard data={data} />
            <TopProductsCard data={data} />
          </ScrollView>
        )}
      </Loaded>
    </SellerScreen>
  );
}

/**
 * The line keeps its height and only gains a colour on scrolling, so nothing below it moves.
 */
const styles = StyleSheet.create({
  rule: { height: StyleSheet.hairlineWidth },
  shownRule: { backgroundColor: P.line },
});
