/*
 * Draws one order as a card with its number, date, customer, total, status and item count, and
 * what was paid in each token. `amountsByToken` adds up the order's lines in dollars, and one
 * `TokenAmount` for each token turns its sum into that token at the current rate. The card can be
 * pressed only if the caller passes `onPress`.
 */
import dayjs from 'dayjs';

import { statusStrings } from '@/components/status/statusStrings';
import { displayTokenLabel } from '@/core/format/displayTokenLabel';
import { convertBlance, money2 } from '@/core/format/money/amounts';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { useDollarsPer } from '@/money/region/useDollarsPer';
import { sb } from '@/seller/kit/sb';
import { sellerListStrings } from '@/seller/kit/sellerListStrings';
import { SellerPill, type SellerPillTone } from '@/seller/kit/SellerPill';
import { itemCount } from '@/seller/orders/orderStatus';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { amountsByToken } from './amountsByToken';
import { customerOrdersStrings } from './customerOrdersStrings';

/**
 * A status that is not listed here gets the yellow tone. A cancelled order is 'plain' whatever its
 * status, as the card asks for that first.
 */
const TONES = new Map<string, SellerPillTone>([
  ['FULFILLED', 'ink'],
  ['DELIVERED', 'ink'],
  ['UNFULFILLED', 'red'],
  ['RETURNED', 'red'],
]);

/**
 * `amountsByToken` gives this same code to lines without a currency, so their sum is formatted by
 * `money2` too.
 */
const QVR = 'QVR';
const NO_RATE = '—';

/**
 * A component of its own because the rate comes from a hook: orders differ in their number of
 * tokens, and hooks may not be called in a loop of varying length. The rate is in dollars for one
 * token, hence the division: 10 dollars at a rate of 0.5 are 20 tokens. A rate that is missing or
 * zero shows the dash, so nothing is divided by zero.
 */
function TokenAmount({ code, dollars, isLast }: { code: string; dollars: number; isLast: boolean }) {
  const rate = useDollarsPer(code);
  const toText = code === QVR ? money2 : convertBlance;
  return (
    <Text style={sb.mono}>
      {rate ? toText(dollars / rate) : NO_RATE}
      {`  ${displayTokenLabel(code)} ${isLast ? '' : ' + '}`}
    </Text>
  );
}

interface Props {
  order: MarketOrder;
  onPress?: () => void;
}

export function OrdersCard({ order, onPress }: Props) {
  const statuses = usePack(statusStrings);
  const { anonymous } = usePack(sellerListStrings);
  const strings = usePack(customerOrdersStrings);
  const { trackingNumber, customer, total, isCancelled, fulfillmentStatus: status } = order;
  const count = itemCount(order) ?? 0;
  const amounts = amountsByToken(order.productOrder);
  // dayjs takes undefined for the present moment but null for an invalid date. The `|| null` makes
  // a missing or empty date invalid, so the card leaves it blank instead of showing the current
  // time.
  const date = dayjs(order.date || null);

  // Built once, as the touchable and the plain card below differ only in what they wrap around it.
  const content = (
    <>
      <Text style={sb.eyebrow}>
        {`#${trackingNumber || '###'} - ${date.isValid() ? date.format('DD/MM/YYYY [at] HH:mm') : ''}`}
      </Text>
      <View style={[sb.between, styles.row]}>
        <Text numberOfLines={1} style={[sb.title, styles.customer]}>
          {customer || anonymous}
        </Text>
        <Text style={sb.title}>$ {money2(total)}</Text>
      </View>
      <View style={[sb.between, styles.row]}>
        <View style={styles.state}>
          <SellerPill
            tone={isCancelled ? 'plain' : (TONES.get(status) ?? 'yellow')}
            label={isCancelled ? strings.cancelled : (lookUp(statuses, status) ?? status)}
          />
          <Text style={sb.meta}>
            {count} {count === 1 ? strings.item : strings.items}
          </Text>
        </View>
        <View style={styles.amounts}>
          {amounts.map(({ code, dollars }, index) => (
            <TokenAmount key={code} code={code} dollars={dollars} isLast={index === amounts.length - 1} />
          ))}
        </View>
      </View>
    </>
  );

  // The arrow function keeps the touch event from reaching `onPress`, which takes no arguments.
  return onPress ? (
    <Touchable onPress={() => onPress()} style={sb.card}>
      {content}
    </Touchable>
  ) : (
    <View style={sb.card}>{content}</View>
  );
}

const styles = StyleSheet.create({
  row: { flexWrap: 'wrap', gap: 12, marginTop: 8 },
  customer: { flex: 1 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  amounts: { alignItems: 'flex-end' },
});
