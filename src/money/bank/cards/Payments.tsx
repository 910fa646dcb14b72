/*
 * Lists the recent authorizations of one card, with a spinner for the first load, an alert with
 * retry when that fails, and a text when there are none. Each row derives its icon, sign, colour
 * and details from the payment's status and kind. The list is loaded again whenever the parent
 * passes a new card object.
 */
import { dotted } from '@/core/format/dotted';
import { phoneDateTime } from '@/core/format/phoneDates';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { Bank } from '@/money/bank/client/Bank';
import type { BankCard, CardAuthorization } from '@/money/bank/client/BankCard';
import { B } from '@/money/bank/kit/B';
import { BButton } from '@/money/bank/kit/BButton';
import { errText } from '@/money/bank/kit/errText';
import { eur } from '@/money/bank/kit/eur';
import { IconBubble } from '@/money/bank/kit/IconBubble';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { SectionTitle } from '@/money/bank/kit/SectionTitle';
import { useT } from '@/money/bank/kit/useT';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';

import { declineText, paymentStatus } from './paymentTexts';

/** What was paid with the card of late. */
export function Payments({ card }: { card: BankCard }) {
  const t = useT();
  // The card's id is part of the key, so each card has a list of its own.
  const payments = useLoad(['card-payments', card.id], () => Bank.cardAuthorizations(card.id));
  const { data, reload } = payments;
  // An error counts only while there is nothing to show. When a later reload fails, the list
  // already loaded stays without an alert.
  const error = data ? undefined : payments.error;
  // Compares the card object itself, so a fresh one from the bank triggers a reload even if it is
  // the same card. `void` drops the promise on purpose; the outcome is read from `payments`.
  useOnChange(card, () => void reload());

  return (
    <View>
      <SectionTitle>{t('bqCardPayments')}</SectionTitle>
      {!data && error === undefined && <ActivityIndicator color={B.mute} />}
      {error !== undefined && (
        <View>
          <Text role="alert" style={s.error}>
            {errText(t, error)}
          </Text>
          <BButton variant="ghost" title={t('bqRetry')} onPress={reload} />
        </View>
      )}
      {data && (
        <Panel flush>
          {data.length === 0 && <Text style={[s.small, styles.empty]}>{t('bqCardNoPayments')}</Text>}
          {data.map((payment, index) => (
            <PaymentRow key={payment.id} payment={payment} isFirst={index === 0} />
          ))}
        </Panel>
      )}
    </View>
  );
}

/**
 * A missing or unreadable time gives an empty string, so the formatter is not handed an invalid
 * date.
 */
const timeOf = (time: string | undefined) =>
  time && !Number.isNaN(Date.parse(time))
    ? phoneDateTime(time, { day: '2-digit', month: 'short', hour: '2-digit', minute: '2-digit' })
    : '';

function PaymentRow({ payment, isFirst }: { payment: CardAuthorization; isFirst: boolean }) {
  const t = useT();
  // The default currency fills in for undefined only, not for null.
  const { status, kind, merchantName, declineReason, createdAt, amount, currency = 'EUR' } = payment;
  const isDeclined = status === 'declined';
  // Matches anywhere and in any case, so both `REFUND` and `partial_refund` count.
  const isRefund = /refund/i.test(kind);
  const icon = isRefund ? 'corner-down-left' : 'shopping-cart';
  // The reason appears only for a declined payment that has one; otherwise the entry is a falsy
  // value.
  const details = [
    timeOf(createdAt),
    paymentStatus(status, t),
    isDeclined && declineReason && declineText(declineReason, t),
  ];
  // An amount of 12.5 in USD becomes `12.50 USD`, and the row puts `-` or `+` before it.
  const figure = currency === 'EUR' ? eur(amount) : `${amount.toFixed(2)} ${currency}`;

  // Declined outranks refund: the cross replaces the refund icon, and the declined style comes
  // last so that its muted colour beats the green. The sign still follows the kind.
  return (
    <View style={[s.row, styles.row, !isFirst && s.ruled]}>
      <IconBubble name={isDeclined ? 'x' : icon} tone={isRefund && !isDeclined ? 'in' : 'soft'} size={36} />
      <View style={s.grow}>
        <Text numberOfLines={1} style={s.body}>
          {merchantName ?? t(isRefund ? 'bqCardRefund' : 'bqCardMerchantUnknown')}
        </Text>
        <Text numberOfLines={2} style={s.small}>
          {dotted(...details)}
        </Text>
      </View>
      <Text style={[s.body, styles.amount, isRefund && styles.refund, isDeclined && styles.declined]}>
        {`${isRefund ? '+' : '-'}${figure}`}
      </Text>
    </View>
  );
}

/**
 * Left-to-right writing keeps the sign in front of the figure in right-to-left languages.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 14, paddingVertical: 10 },
  empty: { padding: 20, textAlign: 'center' },
  amount: { writingDirection: 'ltr' },
  refund: { color: B.green },
  declined: { color: B.mute, textDecorationLine: 'line-through' },
});
