/*
 * Lists recent orders in a card, each with its date, buyer, total and status. The orders come from
 * the month's figures, and the rate for the second amount comes from a hook of its own, so an
 * order can be shown before that rate is known. Where the figures have no orders, only the card's
 * heading is left.
 */
import { Fragment } from 'react';

import { statusStrings } from '@/components/status/statusStrings';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { converQVR } from '@/money/region/converQVR';
import { useDollarsPer } from '@/money/region/useDollarsPer';
import type { SellerAnalytics } from '@/seller/home/SellerInfo';
import { sb } from '@/seller/kit/sb';
import { sellerListStrings } from '@/seller/kit/sellerListStrings';
import { SellerPill } from '@/seller/kit/SellerPill';
import { reportsStrings } from '@/seller/reports/reportsStrings';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { ReportCard } from './ReportCard';

export function RecentOrderCard({ data }: { data: Partial<SellerAnalytics> }) {
  const { recentOrders } = usePack(reportsStrings);
  const { anonymous } = usePack(sellerListStrings);
  const statuses = usePack(statusStrings);
  // While this is 0 or missing, the converted amount is left out, since no sum can be worked out
  // from it.
  const usd = useDollarsPer('QVR');
  // An empty name becomes the anonymous text, and a status without a translation is shown as its
  // code. The divider stands before each order but the first.
  return (
    <ReportCard title={recentOrders}>
      {data.orderData?.map(({ date, customer, total, fulfillmentStatus }, place) => (
        <Fragment key={place}>
          {place > 0 && <View style={[sb.divider, styles.divider]} />}
          <View style={styles.order}>
            <Text style={sb.meta}>{date}</Text>
            <View style={[sb.between, styles.line]}>
              <Text numberOfLines={1} style={[sb.title, styles.customer]}>
                {customer || anonymous}
              </Text>
              <Text style={sb.title}>${total}</Text>
            </View>
            <View style={[sb.between, styles.line]}>
              <SellerPill label={lookUp(statuses, fulfillmentStatus) ?? fulfillmentStatus} />
              {usd ? <Text style={sb.mono}>{converQVR({ usd }, total).toFixed(2)} vCVQ</Text> : null}
            </View>
          </View>
        </Fragment>
      ))}
    </ReportCard>
  );
}

/**
 * The name may shrink, so a long one is cut off and the total beside it stays whole.
 */
const styles = StyleSheet.create({
  divider: { marginVertical: 0 },
  order: { gap: 6 },
  line: { gap: 12 },
  customer: { flexShrink: 1 },
});
