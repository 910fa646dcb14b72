/*
 * Draws the part of the sales report that stands above the customer list: three totals, then the
 * people with their revenue and orders. It computes no sums and keeps no state, so its figures are
 * those of the report it is given. Its last heading, for the customers, belongs to the rows that
 * StoreSalesScreen draws right below it.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { PersonRow } from '@/seller/team/PersonRow';
import type { TeamSalesReport } from '@/seller/team/teamRecords';
import { Card } from '@/ui/Card';
import { FigureTile } from '@/ui/FigureTile';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { dollars } from './dollars';
import { salesTexts } from './salesTexts';

/** The period's totals, and what counts to each of the store's people. */
export function SalesSummary({ report: { role, totals, bySeller } }: { report: TeamSalesReport }) {
  const strings = usePack(salesTexts);
  // The rank is the place in bySeller plus one, so the report's own order decides who is first;
  // nothing is sorted here. The index also serves as key, which works because the rows hold no
  // state of their own here. A count of 1 uses the fixed text "1 order", while 0 and 3 become "0
  // orders" and "3 orders".
  return (
    <View style={styles.summary}>
      {role === 'SELLER' && <Typography color="mute">{strings.ownOrders}</Typography>}
      <View style={styles.tiles}>
        <FigureTile value={dollars(totals.revenue)} label={strings.revenue} />
        <FigureTile value={totals.orders} label={strings.orders} />
        <FigureTile value={totals.customers} label={strings.customers} />
      </View>
      <Typography role="heading" variant="heading">
        {strings.team}
      </Typography>
      <Typography variant="caption" color="mute">
        {strings.counting}
      </Typography>
      <Card>
        {bySeller.length === 0 && <Typography color="mute">{strings.noOrdersInPeriod}</Typography>}
        {bySeller.map((seller, index) => (
          <View key={index} style={styles.seller}>
            <Text style={styles.rank}>{index + 1}</Text>
            <PersonRow
              person={seller}
              trailing={
                <View style={styles.figures}>
                  <Typography variant="strong">{dollars(seller.revenue)}</Typography>
                  <Typography variant="caption" color="mute">
                    {seller.orders === 1 ? strings.oneOrder : fill(strings.orderCount, { n: seller.orders })}
                  </Typography>
                </View>
              }
              style={styles.person}
            />
          </View>
        ))}
      </Card>
      <Typography role="heading" variant="heading">
        {strings.customers}
      </Typography>
    </View>
  );
}

/**
 * The minimum width of the rank keeps the names in one column beside narrow and wider numbers, and
 * person takes the free space, which pushes the figures to the right edge.
 */
const styles = StyleSheet.create({
  summary: { gap: 12, marginBottom: 8 },
  tiles: { flexDirection: 'row', gap: 8 },
  seller: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  rank: { minWidth: 18, fontFamily: fonts.Anton, fontSize: 16, color: P.mute },
  person: { flex: 1 },
  figures: { alignItems: 'flex-end' },
});
