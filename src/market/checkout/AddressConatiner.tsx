/*
 * Shows the shipping address of an order in a framed card, with a button to change it. The card
 * holds no state: the text comes from addressData, and a press goes straight to the caller.
 */
import { usePack } from '@/i18n/usePack';
import { IconButton } from '@/ui/buttons/IconButton';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';

import { checkoutStrings } from './checkoutStrings';
import type { CheckoutAddressData } from './client/CheckoutAddressData';

const TITLE = 'Shipping Address';

interface Props {
  /**
   * Its orderdata may be absent. The name and address lines are then left out, while the heading
   * and the edit button remain, so an address can still be entered.
   */
  addressData: CheckoutAddressData;
  onPressEditAddress: () => void;
}

export function AddressConatiner({ addressData: { orderdata }, onPressEditAddress }: Props) {
  // Needed for the icon button, which has no visible text and is named by this label alone.
  const strings = usePack(checkoutStrings);
  return (
    <FramedCard style={styles.card}>
      <View style={styles.texts}>
        <Text style={brand.eyebrow}>{TITLE}</Text>
        {orderdata && (
          <>
            <Text style={cs.name}>
              {orderdata.firstName} {orderdata.lastName}
            </Text>
            <Text style={cs.mute}>{orderdata.address}</Text>
            <Text style={cs.mute}>
              {orderdata.PostalCode} {orderdata.city}
            </Text>
            <Text style={cs.mute}>{orderdata.province}</Text>
          </>
        )}
      </View>
      <IconButton
        icon="edit-2"
        label={strings.editAddress}
        size={18}
        variant="soft"
        onPress={onPressEditAddress}
      />
    </FramedCard>
  );
}

/**
 * The texts take the free width and so push the button to the far end; flex-start keeps it level
 * with the heading however many lines follow.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  texts: { flex: 1, gap: 2 },
});
