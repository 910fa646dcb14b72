/*
 * Lists the member's saved addresses as choices and hands the tapped one, whole, to onChoose. It
 * keeps no selection of its own: the parent passes chosenId back, and the row with that id is
 * drawn as checked.
 */
import { useLoad } from '@/lib/useLoad';
import { ChoiceRow } from '@/market/checkout/ChoiceRow';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import { type SavedAddress, addressLine } from '@/market/checkout/client/SavedAddress';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { StyleSheet } from '@/ui/primitives';

import { addressStrings } from './addressStrings';

interface Props {
  /**
   * While undefined, no row is checked. The address form clears its savedId on an edit, so a
   * parent that passes that on unchecks the row.
   */
  chosenId: string | undefined;
  onChoose: (address: SavedAddress) => void;
}

/** Draws nothing when there are none or while they fail to load: the address can still be typed. */
export function SavedAddresses({ chosenId, onChoose }: Props) {
  const strings = usePackWithoutArabic(addressStrings);
  const saved = useLoad(['my-addresses'], CheckoutApi.myAddresses);
  const addresses = saved.data ?? [];
  // The hooks above have to run before this return, as React needs the same hooks in every render.
  if (addresses.length === 0) return null;

  return (
    <>
      <SectionTitle title={strings.saved} />
      <FramedCard style={styles.card}>
        {addresses.map((address) => (
          <ChoiceRow
            key={address.id}
            title={`${address.firstName} ${address.lastName}`}
            detail={addressLine(address)}
            checked={address.id === chosenId}
            onChoose={() => onChoose(address)}
          />
        ))}
      </FramedCard>
    </>
  );
}

const styles = StyleSheet.create({ card: { padding: 6 } });
