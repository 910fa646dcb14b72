import { useState } from 'react';

import { openWebUrl } from '@/core/openWebUrl';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { PartnerChoiceToBuy } from '@/market/partner/cart/PartnerCartLine';
import { payAmountLabel } from '@/market/partner/client/partnerPrices';
import type { PartnerPayToken } from '@/market/partner/client/PartnerQuote';
import { BankPayOption } from '@/money/payments/bank/BankPayOption';
import type { BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';
import { BtcPayOption } from '@/money/payments/bitcoin/BtcPayOption';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BigButton } from '@/ui/buttons/BigButton';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';
import { P } from '@/ui/theme/P';

import { partnerPayStrings } from './partnerPayStrings';
import { PayItemHead } from './PayItemHead';
import { PayMethodRow } from './PayMethodRow';
import { QuoteBill } from './QuoteBill';
import { ShipTo } from './ShipTo';
import { usePartnerPayment } from './usePartnerPayment';
import type { PayChoices } from './usePayChoices';
import type { SheetTrip } from './useSheetTrip';

const KIND = 'shopify';

const TOP_UPS: Record<PartnerPayToken, () => void> = {
  QVR: () => navigate(screens.corvantaPayHome, { action: 'packages' }),
  USDC: () => navigate(screens.corvantaPayHome, { action: 'topup' }),
  GIFT: () => navigate(screens.giftCards),
};

interface Props {
  visible: boolean;
  item: PartnerChoiceToBuy;
  choices: PayChoices;
  /** Says that more follows. */
  queueNote?: string;
  trip: SheetTrip;
  /** Whatever must follow a payment, also when the member has left. */
  onPaid?: () => void;
  /** Without buying. */
  onClose: () => void;
  /** The member has seen that it is paid. */
  onDone: () => void;
  onHidden?: () => void;
}

/** Buys one item of an outside shop for a saved address. Mount a new one for each item. */
export function WalletCheckoutSheet({
  visible,
  item,
  choices,
  queueNote,
  trip,
  onPaid,
  onClose,
  onDone,
  onHidden,
}: Props) {
  const strings = usePack(partnerPayStrings);
  const { Done } = useStrings();
  const payment = usePartnerPayment(item, choices, visible, onPaid);
  const { quote, problem, payToken, paying, isPaid, covers, addresses } = payment;
  // Whoever has an order at the bank or a bitcoin invoice would pay twice from the balance.
  const [openWay, setOpenWay] = useState<'bank' | 'bitcoin'>();
  const isLocked = paying || openWay !== undefined;
  const outside = { kind: KIND, inline: true, disabled: paying, body: () => quote && { ref: quote.id } };

  function addAddress() {
    choices.noteAddresses((addresses.data ?? []).map(({ id }) => Number(id)));
    trip.leaveFor(() => navigate(screens.address));
  }

  function onInvoice({ state, creditedToBalance }: BtcInvoice) {
    if (state !== 'credited') return;
    if (creditedToBalance) setOpenWay(undefined);
    else payment.notePaid();
  }

  const payButton = openWay ? undefined : (
    <BigButton
      title={
        quote
          ? fill(strings.pay, {
              amount: payAmountLabel(quote.amounts[payToken], payToken, strings.giftCards),
            })
          : strings.title
      }
      icon="lock"
      loading={paying}
      disabled={!quote || !covers(payToken)}
      onPress={payment.pay}
    />
  );

  return (
    <Sheet
      visible={visible}
      onClose={isPaid ? onDone : onClose}
      onHidden={() => {
        setOpenWay(undefined);
        onHidden?.();
      }}
      insistent={paying}
      closeOnDrag={!paying}
      title={strings.title}
      step={isPaid ? 'paid' : 'pay'}
      footer={isPaid ? <BigButton title={Done} onPress={onDone} /> : payButton}
    >
      {isPaid ? (
        <EmptyState icon="check" title={strings.paidTitle} subtitle={strings.paidText} />
      ) : (
        <View style={styles.column}>
          {queueNote ? <Notice icon="shopping-cart" message={queueNote} /> : null}
          <PayItemHead
            item={item}
            quantity={choices.quantity}
            onQuantity={choices.setQuantity}
            locked={isLocked}
          />
          <ShipTo payment={payment} locked={isLocked} onChoose={choices.setAddressId} onAdd={addAddress} />
          {payment.isQuoting && <LoadingState />}
          {quote && <QuoteBill quote={quote} />}
          {problem && <Notice tone="danger" message={problem.message} />}
          {problem?.offersSite && item.siteUrl ? (
            <BigButton
              title={strings.openStore}
              icon="external-link"
              color={P.inkBg}
              textColor={P.yellow}
              onPress={() => void openWebUrl(item.siteUrl)}
            />
          ) : null}
          <SectionTitle title={strings.payWith} />
          {!openWay &&
            payment.tokens.map((token) => (
              <PayMethodRow
                key={token}
                token={token}
                payment={payment}
                disabled={paying || payment.isQuoting}
                onChoose={() => choices.setPayToken(token)}
                onTopUp={() => trip.leaveFor(TOP_UPS[token])}
              />
            ))}
          {quote && openWay !== 'bitcoin' && (
            <BankPayOption
              {...outside}
              onCreated={() => setOpenWay('bank')}
              onDone={onClose}
              onLeave={() => trip.leaveFor(() => undefined)}
            />
          )}
          {quote && openWay !== 'bank' && (
            <BtcPayOption {...outside} onCreated={() => setOpenWay('bitcoin')} onChange={onInvoice} />
          )}
          {payment.payError ? <Notice tone="danger" message={payment.payError} /> : null}
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({ column: { gap: 12, paddingBottom: 8 } });
