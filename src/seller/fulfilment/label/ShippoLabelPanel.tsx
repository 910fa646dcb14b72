/*
 * Leads the seller from a carrier's rates to the bought label. The view passed in decides what is
 * drawn, while local state holds just the chosen rate and the last faults. Buying goes through
 * usePayment: confirm asks the parent first, send orders the label, and the new view returns
 * through onChange, so the parent renders this panel again with the label in it.
 */
import { useState } from 'react';

import { dotted } from '@/core/format/dotted';
import { usePayment } from '@/core/payment/usePayment';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { ChoiceRow } from '@/market/checkout/ChoiceRow';
import { carrierText, daysText } from '@/market/delivery/carrierText';
import { ShippoApi } from '@/market/delivery/ShippoApi';
import type { LabelOption, ShippoLabelView } from '@/market/delivery/shippoRecords';
import { shippoStrings } from '@/market/delivery/shippoStrings';
import { useFiat } from '@/money/region/useFiat';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { ScreenFooter } from '@/ui/screen/ScreenFooter';
import { Notice } from '@/ui/states/Notice';
import { brand } from '@/ui/theme/brand';

import { BoughtLabel } from './BoughtLabel';
import { type LabelFault, useLabelFaults } from './useLabelFaults';

interface Props {
  view: ShippoLabelView;
  onChange: (view: ShippoLabelView) => void;
  onPurchase: () => unknown;
  /** To print the marketplace's own label. */
  onManual: () => void;
  onAddOrigin: () => void;
}

/** The carrier's label of an order: its rates, and the label once it is bought. */
export function ShippoLabelPanel({ view, onChange, onPurchase, onManual, onAddOrigin }: Props) {
  const { orderId, status, isTest, label, lastError, options, proposedKey, error } = view;
  const strings = usePack(shippoStrings);
  const faultOf = useLabelFaults();
  const [purchaseFault, setPurchaseFault] = useState<LabelFault>();
  const [pdfFault, setPdfFault] = useState<LabelFault>();
  // Stores the choice together with the proposal it was made under, so no effect is needed to
  // reset it. If 'a' was proposed and the seller picked 'b', the state is a/b and key is 'b'. When
  // the view later proposes 'c', 'a' no longer matches and key becomes 'c'.
  const [choice, setChoice] = useState({ proposedKey, key: proposedKey });
  // Another proposal replaces what was chosen under the last one.
  const key = choice.proposedKey === proposedKey ? choice.key : proposedKey;
  // The label is there, and its order still counts as not shipped.
  const isHalfDone = status === 'LABEL_CREATED';
  // A label alone is not enough: with LABEL_CREATED the panel keeps its button, so that the seller
  // can finish the shipping. With a label and SHIPPED it switches to BoughtLabel.
  const isReady = Boolean(label) && !isHalfDone;
  // Picks the fault that belongs to what is on screen. A purchase that ended without an answer
  // leaves purchaseFault set, yet it disappears once a reloaded view brings the label.
  const fault = isReady ? pdfFault : purchaseFault;
  const fail = (reason: unknown) => setPurchaseFault(faultOf(reason));

  const { pay, busy } = usePayment({
    what: ['shipping-label', orderId],
    // Runs before send. If onPurchase rejects, true is never returned and no label is requested,
    // so the await must stay.
    async confirm() {
      setPurchaseFault(undefined);
      await onPurchase();
      return true;
    },
    // For a half-done order, key may be undefined, because the button is then enabled without a
    // chosen rate.
    send: () => ShippoApi.createLabel(orderId, key),
    // The buyer has paid for it, not the seller.
    toldAs: { done: strings.slReady, refused: strings.slError, unknown: strings.slMaybeBought },
    onDone: onChange,
    onRefused: fail,
    onUnknown: fail,
  });

  // The footer follows the body: a half-done order gets its button even with no options, while
  // other unfinished orders need at least one option and no error. The link to the marketplace's
  // own label stays until the carrier's label is ready.
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        {isTest && <Notice tone="accent" message={strings.slTestNote} />}
        {label && isReady ? (
          <BoughtLabel orderId={orderId} label={label} onFault={setPdfFault} />
        ) : (
          <>
            {!error && <Paid paid={view.paid} />}
            {isHalfDone ? (
              <Notice tone="warning" message={strings.slRetryShip} />
            ) : error ? (
              <Notice
                tone="warning"
                message={error === 'OFFLINE' ? strings.offline : strings.slUnavailable}
              />
            ) : options.length === 0 ? (
              <Notice message={strings.slNoOptions} />
            ) : (
              <Rates
                options={options}
                chosen={key}
                disabled={busy}
                onChoose={(chosen) => setChoice({ proposedKey, key: chosen })}
              />
            )}
            {status === 'ERROR' && lastError && !fault && <Notice tone="danger" message={lastError} />}
          </>
        )}
        {fault && (
          <Notice tone="danger" title={fault.title} message={fault.message}>
            {fault.isOrigin && <TextButton title={strings.slSetOrigin} onPress={onAddOrigin} />}
          </Notice>
        )}
        {!isReady && <TextButton title={strings.slManual} onPress={onManual} />}
      </ScrollView>
      {!isReady && (isHalfDone || (!error && options.length > 0)) && (
        <ScreenFooter>
          <BrandButton
            title={strings.slGenerate}
            loading={busy}
            disabled={!isHalfDone && !key}
            onPress={pay}
          />
        </ScreenFooter>
      )}
    </>
  );
}

/**
 * Two fills in a row: carrierText handles the service fields, then fill puts in the price, which
 * is split off because it needs formatting as the seller's currency first.
 */
function Paid({ paid: { priceUsd, ...service } }: Pick<ShippoLabelView, 'paid'>) {
  const strings = usePack(shippoStrings);
  const { format } = useFiat();
  return (
    <FramedCard>
      <Text style={brand.body}>
        {fill(carrierText(strings.slPaid, service), { price: format(priceUsd) })}
      </Text>
    </FramedCard>
  );
}

interface RatesProps {
  options: readonly LabelOption[];
  chosen: string | undefined;
  disabled: boolean;
  onChoose: (key: string) => void;
}

function Rates({ options, chosen, disabled, onChoose }: RatesProps) {
  const strings = usePack(shippoStrings);
  const { format } = useFiat();
  // Takes the first allowed option without comparing costs, so the tag relies on options arriving
  // cheapest first. With costs 3 (not allowed), 5 and 7, the one at 5 is tagged; if none is
  // allowed, no row is.
  const cheapest = options.find(({ allowed }) => allowed);
  return (
    <View role="radiogroup" aria-label={strings.slChoose}>
      <Text style={[brand.eyebrow, styles.head]}>{strings.slChoose}</Text>
      {options.map((option) => (
        <ChoiceRow
          key={option.key}
          icon="package"
          title={carrierText(strings.coOption, option)}
          detail={
            dotted(
              option.deliveryDays !== undefined && daysText(strings, option.deliveryDays),
              option.quoted && strings.slBuyerChoice,
              option === cheapest && strings.coCheapest,
              !option.allowed && strings.slTooExpensive,
            ) || undefined
          }
          value={format(option.costUsd)}
          checked={option.key === chosen}
          disabled={disabled || !option.allowed}
          onChoose={() => onChoose(option.key)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ content: { gap: 14, padding: 16 }, head: { marginBottom: 6 } });
