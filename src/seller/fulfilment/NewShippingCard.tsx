/*
 * Shows the buyer's picture and name, and below them the delivery address with its phone number if
 * the order has an address. Each line is joined from the parts that are present, so a missing one
 * leaves no stray space or comma.
 */
import { compact } from 'es-toolkit';

import { inOrder } from '@/core/format/inOrder';
import { usePack } from '@/i18n/usePack';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { sb } from '@/seller/kit/sb';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { fulfilmentStrings } from './fulfilmentStrings';

/** Who the buyer is, and where the parcel goes. */
export function NewShippingCard({ data }: { data: MarketOrder }) {
  const strings = usePack(fulfilmentStrings);
  const { address, userName, customerAvatar } = data;
  // Stands in for an absent user name at the top, and is the recipient's name above the address.
  const fullName = compact([address?.firstName, address?.lastName]).join(' ');
  const street = compact([address?.PostalCode, address?.address]).join(' ');
  // The code loses its plus here because the line below puts one in front: "+39" and "333 1234"
  // become "39 333 1234", shown as "+39 333 1234". Without an address this is undefined, and with
  // both parts empty it is "", so neither draws a line.
  const phone = address && compact([address.phoneCode.replace('+', ''), address.phoneNumber]).join(' ');

  return (
    <View style={[sb.card, styles.card]}>
      <Text style={sb.eyebrow}>{strings.customer}</Text>
      <View style={[sb.row, styles.buyer]}>
        <Avatar uri={customerAvatar} size={44} />
        <Text style={[sb.title, styles.name]}>{userName ? `@${userName}` : fullName}</Text>
      </View>
      {address && (
        <>
          <View style={sb.divider} />
          <Text style={sb.eyebrow}>{strings.shippingAddress}</Text>
          <Text style={sb.title}>{fullName}</Text>
          <Text selectable style={sb.body}>
            {compact([street, address.city, address.country]).join(', ')}
          </Text>
          {phone ? (
            <Text selectable style={sb.body}>
              {strings.phone_number}: {inOrder(`+${phone}`)}
            </Text>
          ) : null}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6 },
  buyer: { gap: 12 },
  name: { flexShrink: 1 },
});
