/*
 * Takes the courier, number and link of a parcel that the buyer sends back and saves them on the
 * refund request. What is typed goes straight into a store under the request's id, and both the
 * fields and the submit read it from there. If the answer to the save gets lost, the request is
 * looked up to see whether it has the parcel. Success clears the typed text, reloads the list and
 * closes the sheet; a failure keeps the text and reloads as well.
 */
import { omit } from 'es-toolkit';

import { Order } from '@/core/api/Order';
import { serverWords } from '@/core/http/serverWords';
import { answerOr } from '@/core/sending/answerOr';
import { mayHold } from '@/core/sending/mayHold';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { createTypedStore } from '@/lib/createTypedStore';
import { readText } from '@/lib/read';
import { useLastPresent } from '@/lib/useLastPresent';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { BigButton } from '@/ui/buttons/BigButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { toast } from '@/ui/toast';

import { fetchNewestRequests } from './fetchNewestRequests';
import type { RefundRequest, ShipmentRefund } from './RefundRequest';
import { refundStrings } from './refundStrings';

/**
 * Stands in until something has been typed for a request, and gives the stored entries their type.
 */
const NOTHING = { courier: '', trackingNumber: '', link: '' };

/** By request. What was typed for a parcel is kept until it has been saved, also when its sheet or screen is left. */
const typedParcels = createTypedStore<Partial<Record<string, typeof NOTHING>>>('return parcels', {});

/**
 * `name` is the key in the typed entry, while `label` and `hint` name texts in `refundStrings`.
 * Whatever else an entry has, such as `keyboardType`, goes to the field as it is.
 */
const FIELDS = [
  { name: 'courier', label: 'courier', hint: 'courierHint' },
  {
    name: 'trackingNumber',
    label: 'trackingNumber',
    hint: 'trackingHint',
    keyboardType: 'numbers-and-punctuation',
  },
  { name: 'link', label: 'trackingLink', hint: 'linkHint' },
] as const;

/** True if the request has it by now. */
async function findParcel(id: string, sent: ShipmentRefund) {
  // Looks among the newest requests only. A request that is not there, one without a parcel and
  // one with a different parcel all end as undefined, so none of them counts as saved.
  const { requests } = await fetchNewestRequests();
  const parcel = requests.find((request) => request.id === id)?.ShipmentRefund;
  return (parcel && mayHold(parcel, sent)) || undefined;
}

interface Props {
  /** The sheet shows while there is one. */
  request: RefundRequest | undefined;
  onClose: () => void;
  /** Runs after a failure too, because the parcel may be saved all the same. */
  reload: () => void;
}

export function ReturnTrackingSheet({ request: shown, onClose, reload }: Props) {
  const strings = usePack(refundStrings);
  // Stays set while the sheet closes, so that the product name and the typed text remain in view.
  const request = useLastPresent(shown);
  const id = request?.id ?? '';
  const typed = useStore(typedParcels, (all) => all[id]) ?? NOTHING;

  const sending = useSubmit(
    async () => {
      const courier = typed.courier.trim();
      const trackingNumber = typed.trackingNumber.trim();
      // The link may be left empty, the other two may not. They are trimmed beforehand, so blanks
      // count as missing. The false tells this end apart from a parcel that was saved.
      if (!request || !courier || !trackingNumber) {
        toast.show(strings.trackingMissing);
        return false;
      }

      const trackingUrl = typed.link.trim();
      const parcel = { shippingCompany: courier, shipmentTrackingNumber: trackingNumber, trackingUrl };
      // `parcel` has to carry the same trimmed values as the call, because the lookup compares it
      // with what the request holds.
      const reply = await answerOr(
        Order.fillupTrackingDetailsBuyer(request.id, trackingNumber, courier, trackingUrl),
        () => findParcel(request.id, parcel),
      );
      // After a lost answer the reply is the `true` of the lookup and not a text, so the app's own
      // words are shown.
      toast.show(readText(reply) ?? strings.trackingSaved);
      // Comes after the answer, so a failed save leaves the text for another try. Only this
      // request's entry goes; what was typed for others stays.
      typedParcels.update((all) => omit(all, [id]));
      reload();
      return true;
    },
    {
      what: ['refund-parcel', id],
      onError(error) {
        toast.show(serverWords(error) ?? strings.trackingFailed);
        reload();
      },
      onDone: onClose,
    },
  );

  return (
    <Sheet
      visible={shown !== undefined}
      onClose={onClose}
      sending={sending}
      eyebrow={strings.returnEyebrow}
      title={strings.returnTracking}
      footer={
        <BigButton
          title={strings.saveTracking}
          icon="check"
          loading={sending.busy}
          onPress={sending.submit}
        />
      }
    >
      <View style={styles.column}>
        <Text style={brand.body}>{fill(strings.shipText, { product: request?.productName ?? '' })}</Text>
        {FIELDS.map(({ name, label, hint, ...look }) => (
          <BrandField
            key={name}
            label={strings[label]}
            placeholder={strings[hint]}
            autoCapitalize="none"
            {...look}
            value={typed[name]}
            onChangeText={(text) =>
              typedParcels.update((all) => ({ ...all, [id]: { ...typed, [name]: text } }))
            }
          />
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ column: { gap: 12 } });
