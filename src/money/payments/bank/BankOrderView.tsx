/*
 * Shows one bank transfer order, from its heading down to the buttons that leave it. It starts
 * from the order it was given, lets a newer state replace that, and draws from whichever it has,
 * so the parts follow the status. Bank details stay while the money is awaited, instructions only
 * while the order is pending, and a paid, cancelled or expired order keeps just its heading and
 * buttons. The account comes from the given result throughout, as only the order is renewed.
 */
import { dotted } from '@/core/format/dotted';
import { formatNumber } from '@/core/format/formatNumber';
import { eur } from '@/core/format/money/fiat';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { PaymentHeading } from '@/money/payments/PaymentHeading';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { type BankOrder, type BankOrderResult, isAwaited } from './BankOrder';
import { BankOrderStatusPill } from './BankOrderStatusPill';
import { bankStrings, type BankStrings } from './bankStrings';
import { BankTransferDetails } from './BankTransferDetails';
import { kindLabel } from './orderKinds';
import { TransferInstructions } from './TransferInstructions';
import { useNewestOrder } from './useNewestOrder';

/**
 * What the buyer gets, for the two kinds that buy a number of something. Other kinds, and an
 * amount that is missing or 0, give undefined, and the line is left out. Numbers are written the
 * Italian way whatever the language of the text.
 */
function proceedsText({ kind, totalVcvq, creditRavud }: BankOrder, s: BankStrings) {
  if (kind === 'vcvq' && totalVcvq) return fill(s.btoYouGetVcvq, { n: formatNumber(totalVcvq, 'it-IT', 0) });
  if (kind === 'topup' && creditRavud)
    return fill(s.btoYouGetRavud, { n: formatNumber(creditRavud, 'it-IT', 0, 3) });
  return undefined;
}

interface Props {
  result: BankOrderResult;
  /** Told how the order stands by then. */
  onDone: (order: BankOrder) => void;
  onOpenList?: () => void;
}

export function BankOrderView({ result: { order: given, bank }, onDone, onOpenList }: Props) {
  // Only an awaited order is followed, by its causale; one that is settled when it is given passes
  // undefined instead. Until something newer is known the given order stands.
  const order = useNewestOrder(isAwaited(given) ? given.causale : undefined) ?? given;
  const strings = useStrings();
  const s = usePack(bankStrings);
  // For reading only. The copy button gets the bare number with two decimals, so 25 is copied as
  // 25.00.
  const amount = eur(order.amountEur);
  const proceeds = proceedsText(order, s);
  // Narrower than `isAwaited`: a processing order keeps its bank details but loses the
  // instructions, and its button says close instead of stating that the transfer was made.
  const isPending = order.status === 'pending';

  return (
    <View style={styles.view}>
      <PaymentHeading eyebrow={s.btoEyebrow} pill={<BankOrderStatusPill status={order.status} />}>
        <Typography role="heading" variant="display">
          {fill(s.btoTitle, { amount })}
        </Typography>
        <Typography color="mute">{dotted(kindLabel(order.kind, s), order.itemName)}</Typography>
        {proceeds ? (
          <Typography variant="strong" color="redText">
            {proceeds}
          </Typography>
        ) : null}
        {order.couponCode ? <Typography>{fill(s.btoCoupon, { code: order.couponCode })}</Typography> : null}
        {order.creditedToBalance && <Typography color="redText">{s.btoToBalance}</Typography>}
      </PaymentHeading>
      {isAwaited(order) && (
        <BankTransferDetails
          bank={bank}
          amountText={amount}
          amountRaw={order.amountEur.toFixed(2)}
          causale={order.causale}
        />
      )}
      {isPending && <TransferInstructions order={order} bank={bank} />}
      <View>
        <TextButton
          underlined
          color={P.ink}
          title={isPending ? s.gcbBankDone : strings.close}
          onPress={() => onDone(order)}
        />
        {onOpenList && <TextButton title={s.btoMyTransfers} onPress={() => onOpenList()} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ view: { gap: 12 } });
