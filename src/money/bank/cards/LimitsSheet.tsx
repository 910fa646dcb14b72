/*
 * Lets the member change a card's spending limits in a sheet. What is typed is laid over the
 * limits in force, parsed on saving, and compared with the limits the form opened with, so that
 * only the differences go to the bank. The returned cards are handed to the parent through
 * `onSaved`.
 */
import { isEmptyObject, mapValues } from 'es-toolkit';

import { useUnheard } from '@/core/sending/useUnheard';
import { withLatinDigits } from '@/lib/amount';
import { changedFields } from '@/lib/ownChanges';
import { useLastPresent } from '@/lib/useLastPresent';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { Bank } from '@/money/bank/client/Bank';
import { BankError } from '@/money/bank/client/bankApi';
import type { BankCard, CardLimits } from '@/money/bank/client/BankCard';
import { BButton } from '@/money/bank/kit/BButton';
import { errText } from '@/money/bank/kit/errText';
import { eur } from '@/money/bank/kit/eur';
import { Field } from '@/money/bank/kit/Field';
import { s } from '@/money/bank/kit/s';
import { type BankKey, useT } from '@/money/bank/kit/useT';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { toast } from '@/ui/toast';

import { parseLimit } from './parseLimit';

/**
 * Gives the order of the fields on the form. `keyof CardLimits` makes a misspelled name fail to
 * compile, but does not notice one that is left out.
 */
const FIELDS: { name: keyof CardLimits; label: BankKey }[] = [
  { name: 'perTransaction', label: 'bqCardLimitPerTx' },
  { name: 'daily', label: 'bqCardLimitDaily' },
  { name: 'monthly', label: 'bqCardLimitMonthly' },
];

interface Props {
  /** The sheet is open while there is one. */
  card: BankCard | undefined;
  /**
   * Called when the sheet is dismissed, and also handed to the form as its `onDone`.
   */
  onClose: () => void;
  onSaved: (cards: BankCard[]) => void;
}

/**
 * `events` holds just `onSaved`, since the other props are taken out by name.
 */
export function LimitsSheet({ card, onClose, ...events }: Props) {
  const t = useT();
  // Keeps the last card after `card` turns undefined, so the form does not vanish while the sheet
  // closes.
  const last = useLastPresent(card);
  return (
    <Sheet visible={card !== undefined} title={t('bqCardLimitsTitle')} onClose={onClose}>
      {last && <LimitsForm key={last.id} card={last} onDone={onClose} {...events} />}
    </Sheet>
  );
}

interface FormProps extends Pick<Props, 'onSaved'> {
  card: BankCard;
  onDone: () => void;
}

/** Mounted anew at every opening, so it begins with the limits in force. */
function LimitsForm({ card, onSaved, onDone }: FormProps) {
  const { id, limits, limitsMax, spent } = card;
  const t = useT();
  // Shared by the typed text, the unheard request and the submit. The id in it keeps the drafts of
  // two cards apart.
  const what = ['card-limits', id];
  // Only what the member typed: another phone may have lowered the others since.
  const [changes, setChanges] = useTyped<Partial<Record<keyof CardLimits, string>>>(what, {});
  // The order matters: typed text must come last to win over the limit in force.
  const typed = { ...mapValues(limits, String), ...changes };
  const unheard = useUnheard(what, limits);

  async function save() {
    // Untouched fields are parsed too, and one unreadable text throws before anything is sent.
    const wanted = mapValues(typed, (text) => {
      const limit = parseLimit(text);
      if (limit === undefined) throw new BankError('BANK_CARD_LIMIT');
      return limit;
    });
    // With limits of 500, 1000 and 3000 and `800` typed as daily, `wanted` is 500, 800 and 3000,
    // and only `{ daily: 800 }` is left to send.
    const changed = changedFields(unheard.opened, wanted);
    // Saving without a change is no error: it ends with no request and no toast.
    if (isEmptyObject(changed)) return;
    onSaved(await unheard.hear(wanted, Bank.setCardLimits(id, changed)));
    toast.show(t('bqCardLimitsSaved'));
  }

  const sending = useSubmit(save, { what, onDone });
  const { submit, busy, error } = sending;

  // Typed text is cleaned before it is kept: digits become Latin and all but digits, dots and
  // commas is dropped, so `1 200,50 €` is kept as `1200,50`. The setter works on the latest
  // changes, so an edit of one field does not lose another's.
  return (
    <Form sending={sending} title={t('bqCardLimitsTitle')}>
      {spent && (
        <Text style={s.small}>
          {`${t('bqCardSpentToday', { amount: eur(spent.today) })} · ${t('bqCardSpentMonth', { amount: eur(spent.month) })}`}
        </Text>
      )}
      {FIELDS.map(({ name, label }) => (
        <Field
          key={name}
          label={t(label)}
          keyboardType="decimal-pad"
          returnKeyType="done"
          hint={t('bqCardLimitMax', { amount: eur(limitsMax?.[name]) })}
          value={typed[name]}
          onChangeText={(text) =>
            setChanges((now) => ({ ...now, [name]: withLatinDigits(text).replace(/[^\d.,]/g, '') }))
          }
        />
      ))}
      {error !== undefined && (
        <Text role="alert" style={[s.error, styles.error]}>
          {errText(t, error)}
        </Text>
      )}
      <BButton title={t('bqCardSave')} loading={busy} onPress={submit} style={styles.save} />
    </Form>
  );
}

const styles = StyleSheet.create({
  error: { marginTop: 12 },
  save: { marginVertical: 16 },
});
