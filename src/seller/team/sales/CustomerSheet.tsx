/*
 * Shows one customer's orders in a store inside a sheet, with a button to write to them. The
 * parent owns both the sheet and the chosen customer; this component loads the orders once the
 * sheet is visible. The chat button hands its work to sheet.closeThen, so the sheet goes away
 * before the chat or an alert takes its place.
 */
import { dotted } from '@/core/format/dotted';
import { phoneDate } from '@/core/format/phoneDates';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { StoreTeam } from '@/seller/team/StoreTeam';
import type { TeamCustomer, TeamCustomerOrder } from '@/seller/team/teamRecords';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { ReadingList } from '@/ui/list/ReadingList';
import { Sheet } from '@/ui/overlays/Sheet';
import type { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { dollars } from './dollars';
import { openCustomerChat } from './openCustomerChat';
import { salesTexts } from './salesTexts';

const ID_LENGTH = 8;

function OrderRow({ order }: { order: TeamCustomerOrder }) {
  const strings = usePack(salesTexts);
  const { id, createdAt, qty, isCancelled, trackingStatus, orderStatus, totalAmount } = order;
  // A cancellation outweighs any status. Otherwise the tracking status is shown, and the order
  // status steps in only when tracking is null or undefined.
  const state = isCancelled ? strings.cancelled : (trackingStatus ?? orderStatus);
  // The title is a shortened id: "a1b2c3d4e5" is shown as "#A1B2C3D4". Two orders that share their
  // first eight characters would look alike here, while the list still tells them apart by the
  // full id.
  return (
    <ListRow
      title={`#${id.slice(0, ID_LENGTH).toUpperCase()}`}
      subtitle={dotted(createdAt && phoneDate(createdAt), fill(strings.pieces, { n: qty }), state)}
      trailing={<Text style={isCancelled && styles.cancelled}>{dollars(totalAmount)}</Text>}
    />
  );
}

interface Props {
  sheet: ReturnType<typeof useSheet>;
  storeId: string;
  /**
   * Undefined until somebody has been tapped, since the sheet is part of the screen from the
   * start.
   */
  customer: TeamCustomer | undefined;
}

/** What somebody ordered in the store, and the way to write to them. */
export function CustomerSheet({ sheet, storeId, customer }: Props) {
  const strings = usePack(salesTexts);
  const userId = customer?.userId;
  const name = customer?.name ?? customer?.username ?? '—';
  // The key is null while the sheet is hidden or no customer is chosen, so nothing is requested
  // then. It holds the store and the customer, so another customer's orders are a load of their
  // own. The fallback in the call is there for the type.
  const orders = useLoad(sheet.visible && userId ? [storeId, userId] : null, () =>
    StoreTeam.customer(storeId, userId ?? ''),
  );

  return (
    <Sheet
      {...sheet.props}
      scroll={false}
      eyebrow={customer?.username && `@${customer.username}`}
      title={name}
      leading={<InitialAvatar uri={customer?.avatar} name={customer?.username ?? name} size={42} />}
    >
      <View style={styles.content}>
        <BrandButton
          icon="message-circle"
          title={strings.message}
          onPress={() => sheet.closeThen(() => void openCustomerChat(customer?.username))}
        />
        <Typography role="heading" variant="heading">
          {strings.ordersHere}
        </Typography>
        <Loaded source={orders}>
          {(list) => (
            <ReadingList
              data={list}
              keyExtractor={({ id }) => id}
              ListEmptyComponent={<EmptyState icon="shopping-bag" title={strings.noOrders} />}
              renderItem={({ item }) => <OrderRow order={item} />}
            />
          )}
        </Loaded>
      </View>
    </Sheet>
  );
}

/**
 * The content fills the sheet, which does not scroll itself, and leaves the remaining height to
 * the order list.
 */
const styles = StyleSheet.create({
  content: { flex: 1, gap: 12, paddingHorizontal: 16 },
  cancelled: { color: P.mute, textDecorationLine: 'line-through' },
});
