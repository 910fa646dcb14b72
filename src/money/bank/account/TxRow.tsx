/*
 * Draws one movement as a slice of its day's panel. Each row has side borders, the first adds a
 * rounded top and the last a rounded bottom, so stacked rows look like one box without sharing a
 * parent. `kindOf` supplies the label and perhaps an icon, `STATUSES` a note for some statuses,
 * and `feeReference` the wording of fees.
 */
import { dotted } from '@/core/format/dotted';
import { phoneTime } from '@/core/format/phoneDates';
import type { BankTransaction } from '@/money/bank/client/BankAccount';
import { B } from '@/money/bank/kit/B';
import { eur } from '@/money/bank/kit/eur';
import { IconBubble } from '@/money/bank/kit/IconBubble';
import { hair, s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { CutText } from '@/ui/text/CutText';
import { fonts } from '@/ui/theme/fonts';

import { feeReference } from './feeReference';
import { kindOf, STATUSES } from './txKinds';

export interface TxRowProps {
  r: BankTransaction;
  /** Of its day, whose rows form one panel. */
  first: boolean;
  /**
   * A row alone on its day is both first and last, and gets all four corners rounded.
   */
  last: boolean;
}

export function TxRow({ r, first, last }: TxRowProps) {
  const t = useT();
  const isIn = r.direction === 'in';
  // Holds for outgoing movements only, whose amount is then struck through and whose note turns
  // red. An incoming one gets its note in amber.
  const isRefused = r.status === 'rejected' && !isIn;
  // The arrow is a default for kinds that bring no icon: an outgoing `sepa` gets `arrow-up-right`,
  // while a `fee` keeps `percent` in either direction.
  const { label, icon = isIn ? 'arrow-down-left' : 'arrow-up-right' } = kindOf(r.kind);
  // Undefined for `executed`, which then draws no note.
  const status = STATUSES[r.status];
  const details = dotted(t(label), phoneTime(r.createdAt), feeReference(t, r));

  return (
    <View style={[s.row, styles.row, first ? styles.first : s.ruled, last && styles.last]}>
      <IconBubble name={icon} tone={isIn ? 'in' : 'soft'} size={38} />
      <View style={s.grow}>
        <Text numberOfLines={2} style={s.body}>
          {r.counterpartyName ?? t(label)}
        </Text>
        {/* Another movement may take over the row. */}
        <CutText key={r.id} lines={1} style={s.small}>
          {details}
        </CutText>
        {status && <Text style={[s.small, isRefused ? styles.refused : styles.waiting]}>{t(status)}</Text>}
      </View>
      <Text style={[styles.amount, isIn && styles.in, isRefused && styles.void]}>
        {`${isIn ? '+' : '−'}${eur(r.amount)}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderStartWidth: hair,
    borderEndWidth: hair,
    borderStartColor: B.line,
    borderEndColor: B.line,
    backgroundColor: B.surface,
  },
  first: {
    borderTopWidth: hair,
    borderTopColor: B.line,
    borderTopStartRadius: 16,
    borderTopEndRadius: 16,
  },
  last: {
    borderBottomWidth: hair,
    borderBottomColor: B.line,
    borderBottomStartRadius: 16,
    borderBottomEndRadius: 16,
  },
  amount: {
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 14,
    color: B.ink,
    writingDirection: 'ltr',
    fontVariant: ['tabular-nums'],
  },
  in: { color: B.green },
  void: { color: B.mute, textDecorationLine: 'line-through' },
  waiting: { color: B.amberInk },
  refused: { color: B.red },
});
