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
  chosenId: string | undefined;
  onChoose: (address: SavedAddress) => void;
}

/** Draws nothing when there are none or they fail to load: the address can still be typed. */
export function SavedAddresses({ chosenId, onChoose }: Props) {
  const strings = usePackWithoutArabic(addressStrings);
  const { data: addresses = [] } = useLoad(['my-addresses'], CheckoutApi.myAddresses);
  if (addresses.length === 0) return null;

  return (
    <>
      <SectionTitle title={strings.saved} />
      <FramedCard style={styles.card}>
        {addresses.map((saved) => (
          <ChoiceRow
            key={saved.id}
            title={`${saved.firstName} ${saved.lastName}`}
            detail={addressLine(saved)}
            checked={saved.id === chosenId}
            onChoose={() => onChoose(saved)}
          />
        ))}
      </FramedCard>
    </>
  );
}

const styles = StyleSheet.create({ card: { padding: 6 } });
