/*
 * Shows the seller one order: its date, customer, phone, address and products, with the actions
 * its status allows. The card changes no order itself; fulfilling and the confirmed cancellation
 * are both handed to the parent's callbacks. On a pending order the menu button reveals a cancel
 * link, which opens a confirmation, and only its yes leads on to onPressYes.
 */
import dayjs from 'dayjs';
import { compact } from 'es-toolkit';
import { useRef, useState } from 'react';

import { statusStrings } from '@/components/status/statusStrings';
import { inOrder } from '@/core/format/inOrder';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { sb } from '@/seller/kit/sb';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/overlays/ConfirmModal';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { OrderedProductRow } from './OrderedProductRow';
import { calculateTotalOrderPrice } from './orderPrices';
import { refundDetailsStrings } from './refundDetailsStrings';

interface Props {
  /** What the opener knew of the order. */
  selected: { date?: string; customer?: string };
  order: MarketOrder;
  onPressFulfill: () => void;
  onPressYes: () => void;
}

export function DetailsCard({ selected, order, onPressFulfill, onPressYes }: Props) {
  const { yes, no } = useStrings();
  const strings = usePack(refundDetailsStrings);
  const { PENDING } = usePack(statusStrings);
  const [menuOpen, setMenuOpen] = useState(false);
  // The confirmation is opened by calling show() through this ref, so its visibility is no state
  // of this card.
  const question = useRef<ConfirmModalHandle>(null);
  const { orderStatus, products, address, phoneNo } = order;
  // The first filled date wins: the opener's, then the order's own, then its creation. The closing
  // null makes dayjs give an invalid date, and so no line at all, where undefined would have given
  // the current time.
  const date = dayjs(selected.date || order.date || order.createdAt || null);
  // Pending orders show the status line and the menu; the fulfil button also appears for FULFILLED
  // ones, and for no other status.
  const isPending = orderStatus === 'PENDING';
  // The sum over all products, passed to each row. Rows of the same product are told apart by the
  // index in their key.
  const total = calculateTotalOrderPrice(products);

  return (
    <View style={sb.card}>
      {date.isValid() && <Text style={sb.meta}>{date.format('DD/MM/YYYY [at] HH:mm')}</Text>}
      {isPending && (
        <View style={sb.between}>
          <View style={styles.state}>
            <View style={styles.dot} />
            <Text style={sb.title}>{PENDING}</Text>
          </View>
          <IconButton
            icon="more-horizontal"
            label={strings.orderMenu}
            aria-expanded={menuOpen}
            onPress={() => setMenuOpen(!menuOpen)}
          />
        </View>
      )}
      <View style={[sb.between, styles.head]}>
        <Text style={[sb.title, styles.customer]}>{selected.customer || order.customer}</Text>
        {menuOpen && <TextButton title={strings.Cancelevasion} onPress={() => question.current?.show()} />}
      </View>
      <Text style={sb.body}>{phoneNo && inOrder(phoneNo)}</Text>
      {address && (
        <Text style={sb.body}>
          {compact([
            compact([address.PostalCode, address.address, address.city]).join(' '),
            address.country,
          ]).join(', ')}
        </Text>
      )}
      {products.map((entry, index) => (
        <OrderedProductRow key={`${entry.product.id} ${index}`} entry={entry} total={total} />
      ))}
      {products.length === 0 && <Text style={sb.meta}>{strings.noProduct}</Text>}
      {(isPending || orderStatus === 'FULFILLED') && (
        <BrandButton title={strings.fullfill} onPress={onPressFulfill} style={styles.button} />
      )}
      <ConfirmModal
        ref={question}
        message={strings.title_cancel_order}
        yesTitle={yes}
        noTitle={no}
        onPressYes={() => {
          // The menu is closed along with the confirmation's yes; otherwise the cancel link would
          // still be showing for as long as the card stays mounted.
          setMenuOpen(false);
          onPressYes();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  state: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: P.yellow },
  head: { flexWrap: 'wrap', columnGap: 12 },
  customer: { flexShrink: 1, minHeight: 32 },
  button: { marginTop: 18 },
});
