/*
 * Draws one bank order as a card: icon, name, code, amount, status and times, with links beneath
 * while the order is pending. It keeps no state of its own; the order, the cancelling flag and
 * both callbacks come from the parent. The summary and the details link share onOpen, so without
 * it the summary is disabled and the link is absent, while cancelling stays possible. During a
 * cancellation a spinner takes the place of the cancel link, which leaves nothing to press twice.
 */
import { dotted } from '@/core/format/dotted';
import { eur } from '@/core/format/money/fiat';
import { phoneDate, phoneMoment } from '@/core/format/phoneDates';
import { usePack } from '@/i18n/usePack';
import type { BankOrder } from '@/money/payments/bank/BankOrder';
import { BankOrderStatusPill } from '@/money/payments/bank/BankOrderStatusPill';
import { bankStrings, type BankStrings } from '@/money/payments/bank/bankStrings';
import { kindIcon, kindLabel } from '@/money/payments/bank/orderKinds';
import { TextButton } from '@/ui/buttons/TextButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

function timeLine({ status, createdAt, paidAt = createdAt, expiresAt }: BankOrder, s: BankStrings) {
  // paidAt falls back to createdAt only when it is undefined, so an order with a payment time
  // shows that one and any other shows when it was made.
  const time = paidAt && phoneMoment(paidAt);
  // Once the status is no longer pending the expiry is left out, even if expiresAt is still set.
  // dotted then gets a falsy value instead of text.
  const expiry = status === 'pending' && expiresAt && `${s.btoExpiresShort} ${phoneDate(expiresAt)}`;
  return dotted(time, expiry);
}

interface Props {
  order: BankOrder;
  cancelling: boolean;
  /** Missing while the receiving account is not known. */
  onOpen?: () => void;
  /**
   * Called at once on the press, with no question here: asking the member is up to the callback,
   * as cancel in useBankOrders does.
   */
  onCancel: () => void;
}

export function BankOrderRow({ order, cancelling, onOpen, onCancel }: Props) {
  const s = usePack(bankStrings);
  // Also stands in for a missing itemName, in which case the card shows this label twice: as its
  // name and in front of the code.
  const kind = kindLabel(order.kind, s);

  return (
    <FramedCard style={styles.card}>
      <Touchable disabled={!onOpen} onPress={onOpen} style={styles.summary}>
        <View style={styles.row}>
          <View style={brand.iconTile}>
            <Icon name={kindIcon(order.kind)} size={18} color={P.onYellow} />
          </View>
          <View style={styles.names}>
            <Text numberOfLines={2} style={cs.name}>
              {order.itemName ?? kind}
            </Text>
            <Text style={cs.mono}>
              {kind} · {order.code}
            </Text>
          </View>
          <View style={styles.figures}>
            <Typography variant="title">{eur(order.amountEur)}</Typography>
            <BankOrderStatusPill status={order.status} />
          </View>
        </View>
        <Typography variant="caption">{timeLine(order, s)}</Typography>
        {order.creditedToBalance && (
          <Typography variant="caption" color="redText">
            {s.btoToBalance}
          </Typography>
        )}
      </Touchable>
      {order.status === 'pending' && (
        <View style={styles.links}>
          {onOpen && <TextButton underlined title={s.btoShowDetails} onPress={onOpen} />}
          {cancelling ? (
            <ActivityIndicator aria-label={s.btoCancel} color={P.ink} />
          ) : (
            <TextButton underlined color={P.ink} title={s.btoCancel} onPress={onCancel} />
          )}
        </View>
      )}
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 12 },
  summary: { gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  names: { flex: 1 },
  figures: { alignItems: 'flex-end', gap: 2 },
  links: { flexDirection: 'row', alignItems: 'center', gap: 20, minHeight: 44, marginBottom: -10 },
});
