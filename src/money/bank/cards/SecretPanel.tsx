/*
 * Shows the revealed details of a test card as selectable rows, under a warning and above a
 * countdown with a button to hide them. It gets the details and the deadline from outside and
 * stores neither. Reaching zero triggers nothing here, so the hiding itself is up to the owner of
 * `until`.
 */
import { useNow } from '@/lib/useNow';
import type { CardDetails } from '@/money/bank/client/BankCard';
import { Link } from '@/money/bank/consents/Link';
import { B } from '@/money/bank/kit/B';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { groupPan, mmYY } from './faces/cardTexts';

interface Props {
  /**
   * Narrowed to the `test` mode, so the number and the CVV can be read without checking the mode
   * first.
   */
  details: Extract<CardDetails, { mode: 'test' }>;
  /**
   * In milliseconds since the epoch, as it is compared with `Date.now`.
   */
  until: number;
  onHide: () => void;
}

/** The number, the expiry and the CVV of a test card. */
export function SecretPanel({ details, until, onHide }: Props) {
  const t = useT();
  // Non-digits are removed before grouping, so `1234-5678` is grouped as `12345678`. The labels
  // serve as React keys and must differ.
  const rows = [
    { label: t('bqCardNumber'), value: groupPan(details.pan.replace(/\D/g, '')) },
    { label: t('bqCardExpiry'), value: mmYY(details) },
    { label: t('bqCardCvv'), value: details.cvv },
  ];
  return (
    <Panel style={styles.panel}>
      <View style={s.row}>
        <Icon name="alert-triangle" size={16} color={B.amberInk} />
        <Text style={[s.small, s.grow, styles.warning]}>{t('bqCardTestNotice')}</Text>
      </View>
      {rows.map(({ label, value }) => (
        <View key={label} style={[s.row, styles.row]}>
          <Text style={[s.small, s.grow]}>{label}</Text>
          <Text selectable style={[s.body, s.mono]}>
            {value}
          </Text>
        </View>
      ))}
      {details.notice && <Text style={s.hint}>{details.notice}</Text>}
      <View style={[s.row, styles.row]}>
        <View style={s.grow}>
          <Countdown until={until} />
        </View>
        <Link role="button" icon="eye-off" label={t('bqCardHide')} onPress={onHide} />
      </View>
    </Panel>
  );
}

/** Apart, so that a second redraws this line only. */
function Countdown({ until }: { until: number }) {
  const t = useT();
  // Ticks once a second. With 4200 ms left the text says 5, as part of a second counts as a whole
  // one, and past the deadline it stays at 0.
  const now = useNow(1000, Date.now);
  return (
    <Text style={s.small}>{t('bqCardHidesIn', { s: Math.max(0, Math.ceil((until - now) / 1000)) })}</Text>
  );
}

const styles = StyleSheet.create({
  panel: { marginTop: 12, borderWidth: 1, borderColor: B.amberInk },
  warning: { color: B.amberInk },
  row: { marginTop: 10 },
});
