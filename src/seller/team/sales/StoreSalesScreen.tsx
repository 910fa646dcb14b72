/*
 * Shows a store's sales over a chosen number of days and opens a customer's orders on a tap. The
 * days and the storeId form the load key, the report feeds both the summary and the customer list,
 * and the tapped customer is kept in state for the sheet. The summary is the list's header, so
 * both scroll as one.
 */
import { useState } from 'react';

import { dotted } from '@/core/format/dotted';
import { phoneDate } from '@/core/format/phoneDates';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { PersonRow } from '@/seller/team/PersonRow';
import { StoreTeam } from '@/seller/team/StoreTeam';
import { TeamLoaded } from '@/seller/team/TeamLoaded';
import type { TeamCustomer } from '@/seller/team/teamRecords';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { ReadingList } from '@/ui/list/ReadingList';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { CustomerSheet } from './CustomerSheet';
import { dollars } from './dollars';
import { SalesSummary } from './SalesSummary';
import { salesTexts } from './salesTexts';

/**
 * The value is the number of days sent to the server, so "1Y" asks for 365 days; the label is just
 * what the control shows.
 */
const PERIODS = [
  { value: 7, label: '7D' },
  { value: 30, label: '30D' },
  { value: 90, label: '90D' },
  { value: 365, label: '1Y' },
];

/** How a store sold over some days, for its owner and its team. */
export function StoreSalesScreen() {
  const strings = usePack(salesTexts);
  const storeId = String(useRouteParams(screens.storeSales).storeId);
  // The first choice has to be one of the values in PERIODS, or no segment would match it.
  const [days, setDays] = useState(30);
  // Stays set after the sheet closes, so the sheet keeps its name and picture until another
  // customer is tapped.
  const [customer, setCustomer] = useState<TeamCustomer>();
  const sheet = useSheet();
  // Because days is part of the key, choosing another period asks for another report instead of
  // showing the old figures under the new label.
  const sales = useLoad(['sales', storeId, days], () => StoreTeam.sales(storeId, days));
  useOnReturn(useIsWatched(), sales.reload);

  // The customer is set along with opening the sheet, as CustomerSheet starts its load when it has
  // both a visible sheet and a userId.
  function openCustomer(item: TeamCustomer) {
    setCustomer(item);
    sheet.open();
  }

  // The screen's own scrolling is off because ReadingList scrolls. The period control and the
  // sheet stand outside TeamLoaded, so another period can be chosen while a report loads or after
  // it failed, and a reload does not take an open sheet away.
  return (
    <BrandScreen title={strings.title} scroll={false}>
      <View style={styles.periods}>
        <BrandSegmented options={PERIODS} value={days} onChange={setDays} />
      </View>
      <TeamLoaded source={sales} noAccess={strings.noSalesAccess}>
        {(report) => (
          <ReadingList
            data={report.customers}
            keyExtractor={({ userId }) => userId}
            contentContainerStyle={styles.list}
            ListHeaderComponent={<SalesSummary report={report} />}
            ListEmptyComponent={<Typography color="mute">{strings.noCustomers}</Typography>}
            renderItem={({ item }) => (
              <PersonRow
                chevron
                person={item}
                trailing={
                  <View style={styles.figures}>
                    <Typography variant="strong">{dollars(item.spent)}</Typography>
                    <Typography variant="caption" color="mute">
                      {dotted(String(item.orders), item.lastOrderAt && phoneDate(item.lastOrderAt))}
                    </Typography>
                  </View>
                }
                onPress={() => openCustomer(item)}
              />
            )}
          />
        )}
      </TeamLoaded>
      <CustomerSheet sheet={sheet} storeId={storeId} customer={customer} />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  periods: { paddingHorizontal: 16, paddingBottom: 10 },
  list: { paddingHorizontal: 16, paddingBottom: 40 },
  figures: { alignItems: 'flex-end' },
});
