/*
 * Lets the member pick one of the saved addresses or go and add another. The list, its loading
 * status and the chosen id come from `payment`, and a choice goes back up through `onChoose`, so
 * nothing is kept here. A failed load offers a retry that reloads the same list.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { ChoiceRow } from '@/market/checkout/ChoiceRow';
import { addressLine } from '@/market/checkout/client/SavedAddress';
import { TextButton } from '@/ui/buttons/TextButton';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { StyleSheet, Text } from '@/ui/primitives';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';

import { partnerPayStrings } from './partnerPayStrings';
import type { PartnerPayment } from './usePartnerPayment';

interface Props {
  payment: PartnerPayment;
  /**
   * Disables the add button and makes a tap on a row do nothing.
   */
  locked: boolean;
  onChoose: (addressId: number) => void;
  onAdd: () => void;
}

export function ShipTo({ payment: { addresses, addressId }, locked, onChoose, onAdd }: Props) {
  const strings = usePack(partnerPayStrings);
  const { loadFailed, retry } = useStrings();
  // Until there is data the list counts as empty, so the hint that there is no address also waits
  // for 'ready'. Ids arrive as text but `addressId` is a number, hence the `Number` around them:
  // '2' has to match 2.
  const { data: saved = [], status } = addresses;
  return (
    <>
      <SectionTitle
        title={strings.shipTo}
        right={<TextButton title={strings.addAddress} disabled={locked} onPress={onAdd} />}
      />
      <FramedCard style={styles.card}>
        {status === 'loading' && <LoadingState />}
        {status === 'failed' && (
          <Notice tone="danger" message={loadFailed}>
            <TextButton title={retry} onPress={() => void addresses.reload()} />
          </Notice>
        )}
        {saved.map((address) => (
          <ChoiceRow
            key={address.id}
            title={`${address.firstName} ${address.lastName}`}
            detail={addressLine(address)}
            checked={Number(address.id) === addressId}
            onChoose={() => locked || onChoose(Number(address.id))}
          />
        ))}
        {status === 'ready' && saved.length === 0 && <Text style={cs.mute}>{strings.noAddress}</Text>}
      </FramedCard>
    </>
  );
}

const styles = StyleSheet.create({ card: { padding: 10 } });
