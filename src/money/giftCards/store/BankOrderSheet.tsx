/*
 * Shows the bank transfer that pays for a gift card. While the newest state of the order is
 * unknown or still awaited, the sheet gives the bank details to copy; after that it tells the
 * outcome. The order passed in supplies the details, and a separate look-up by its `causale`
 * supplies the status.
 */
import { useIsFocused } from '@react-navigation/native';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLastPresent } from '@/lib/useLastPresent';
import { giftMoney } from '@/money/giftCards/giftMoney';
import type { GiftBankOrder } from '@/money/giftCards/GiftPurchase';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { type BankOrder, compactIban, isAwaited } from '@/money/payments/bank/BankOrder';
import { BankOrderStatusPill } from '@/money/payments/bank/BankOrderStatusPill';
import { bankStrings } from '@/money/payments/bank/bankStrings';
import { BankTransferDetails } from '@/money/payments/bank/BankTransferDetails';
import { useNewestOrder } from '@/money/payments/bank/useNewestOrder';
import { BigButton } from '@/ui/buttons/BigButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { cs } from '@/ui/checkout/cs';
import { copyWithToast } from '@/ui/copyWithToast';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { P } from '@/ui/theme/P';

interface Props {
  order: GiftBankOrder | undefined;
  onClose: () => void;
}

/** The transfer for a card: where to send the money, and then what has become of it. */
export function BankOrderSheet({ order, onClose }: Props) {
  const s = usePack(giftStrings);
  // The contents, the look-up and the title use `last`, while `order` decides only whether the
  // sheet is visible.
  const last = useLastPresent(order);
  // An order that is ready late waits until the member is back in the store.
  const isFocused = useIsFocused();
  const newest = useNewestOrder(last?.order.causale);
  // An order whose state has not been read yet counts as not over, so the bank details show at
  // once and do not wait for the look-up.
  const isOver = newest !== undefined && !isAwaited(newest);
  // Worked out even before there is an order, hence the optional access.
  const amount = giftMoney(last?.order.faceAmount, 'EUR');
  return (
    <Sheet
      visible={order !== undefined && isFocused}
      eyebrow={s.gcbBankEyebrow}
      title={fill(s.gcbBankTitle, { amount })}
      onClose={onClose}
    >
      {last && (
        <View style={styles.view}>
          {newest && newest.status !== 'pending' && (
            <View style={styles.status}>
              <BankOrderStatusPill status={newest.status} />
            </View>
          )}
          {isOver ? (
            <Outcome order={newest} kycRequired={last.kycRequired} onClose={onClose} />
          ) : (
            <Details {...last} amount={amount} onClose={onClose} />
          )}
        </View>
      )}
    </Sheet>
  );
}

/**
 * Tells two amounts apart: `faceAmount` is what to transfer, `totalValue` is what the introduction
 * names as the value. The transfer details get the first both formatted and bare, for example
 * "€25,00" and "25". The copy button takes the IBAN and the `causale` on two lines, without the
 * amount.
 */
function Details({
  order,
  bank,
  kycRequired,
  amount,
  onClose,
}: GiftBankOrder & { amount: string; onClose: () => void }) {
  const s = usePack(giftStrings);
  return (
    <>
      <Text style={cs.body}>{fill(s.gcbBankSub, { value: giftMoney(order.totalValue, 'EUR') })}</Text>
      <BankTransferDetails
        bank={bank}
        amountText={amount}
        amountRaw={String(order.faceAmount)}
        causale={order.causale}
      />
      <Text style={cs.mute}>{s.gcbBankNote}</Text>
      {kycRequired && <Text style={[cs.body, styles.warning]}>{s.gcbBankKyc}</Text>}
      <BigButton
        icon="copy"
        title={s.gcbBankCopyAll}
        onPress={() => copyWithToast(`${compactIban(bank)}\n${order.causale}`, s.bankCopied)}
      />
      <TextButton underlined title={s.gcbBankDone} onPress={onClose} />
    </>
  );
}

interface OutcomeProps {
  order: BankOrder;
  /**
   * Comes from the order that was passed in, as the newest state is a plain `BankOrder`.
   */
  kycRequired: boolean;
  onClose: () => void;
}

function Outcome({ order: { status, creditedToBalance }, kycRequired, onClose }: OutcomeProps) {
  const s = usePack(giftStrings);
  const { btoToBalance } = usePack(bankStrings);
  const { close } = useStrings();
  // A paid order whose money went to the balance gave no card, so the two notices exclude each
  // other. An order that ended in another way, with nothing credited, shows neither: the status
  // pill above tells the result, and only the close button is left here.
  const isIssued = status === 'paid' && !creditedToBalance;
  return (
    <>
      {creditedToBalance && <Notice message={btoToBalance} />}
      {isIssued && (
        <Notice
          tone="success"
          title={s.payInCredited}
          message={kycRequired ? s.gcbDonePendingKyc : s.gcbDoneBody}
        />
      )}
      <BigButton title={close} onPress={onClose} />
    </>
  );
}

const styles = StyleSheet.create({
  view: { gap: 12, paddingBottom: 16 },
  status: { alignItems: 'flex-start' },
  warning: { color: P.redText },
});
