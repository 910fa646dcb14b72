/*
 * Draws one customer as a card: a picture, a text block that opens their orders, and a mail button
 * that opens a chat. The row carries two ids that are not interchangeable here: the orders screen
 * and the private room take `id`, while a store's chat takes `customerId`. The parent decides
 * which chat it is by passing a store or leaving it undefined.
 */
import { openRoomOnceKnown } from '@/chat/embed/openRoomOnceKnown';
import { fetchPrivateRoom } from '@/chat/embed/roomsApi';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { openStoreChat, tellChatFailure } from '@/market/store/openStoreChat';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { sb } from '@/seller/kit/sb';
import { sellerListStrings } from '@/seller/kit/sellerListStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { CustomerRow } from './CustomerRow';
import { customersStrings } from './customersStrings';

interface Props {
  customer: CustomerRow;
  /** Writes to them in place of the seller. */
  store: StoreRecord | undefined;
}

export function CustomerItem({ customer, store }: Props) {
  const strings = usePack(customersStrings);
  const { anonymous, tryLater } = usePack(sellerListStrings);
  const { id, customerId, orders, price, avatarUrl } = customer;
  // The reader gives an empty text for a nameless buyer, so `||` is needed: `??` would keep the
  // empty text and show a bare "@".
  const name = `@${customer.name || anonymous}`;
  // The store is looked at when the button is pressed. A failure on either path ends in the same
  // handler, and `busy` turns the button into its loading state meanwhile.
  const chat = useSubmit(
    () => (store ? openStoreChat(store, customerId) : openRoomOnceKnown(fetchPrivateRoom(id))),
    (error) => tellChatFailure(error, tryLater),
  );

  return (
    <View style={[sb.card, sb.row, styles.card]}>
      <Avatar uri={avatarUrl} size={48} />
      <Touchable
        onPress={() => navigate(screens.customerOrders, { customerId: id, customer_Id: id })}
        style={styles.texts}
      >
        <Text numberOfLines={1} style={sb.title}>
          {name}
        </Text>
        <Text style={sb.meta}>{fill(strings.summary, { n: orders, price })}</Text>
      </Touchable>
      <IconButton
        icon="mail"
        color={P.onYellow}
        label={`${strings.chat} ${name}`}
        loading={chat.busy}
        onPress={chat.submit}
        style={sb.iconBtn}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  texts: { flex: 1, gap: 2 },
});
