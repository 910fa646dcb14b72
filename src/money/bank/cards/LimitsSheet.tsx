import { useState } from 'react';

import { isRefusal } from '@/core/http/readFailure';
import { useLastPresent } from '@/lib/useLastPresent';
import { useSubmit } from '@/lib/useSubmit';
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
import { toast } from '@/ui/toast';

import { parseLimit } from './parseLimit';

const FIELDS: { name: keyof CardLimits; label: BankKey }[] = [
  { name: 'perTransaction', label: 'bqCardLimitPerTx' },
  { name: 'daily', label: 'bqCardLimitDaily' },
  { name: 'monthly', label: 'bqCardLimitMonthly' },
];

interface Props {
  /** The sheet is open while there is one. */
  card: BankCard | undefined;
  onClose: () => void;
  onSaved: (cards: BankCard[]) => void;
  /** The limits may have changed although no answer came. */
  onUnanswered: () => unknown;
}

export function LimitsSheet({ card, onClose, onSaved, onUnanswered }: Props) {
  const t = useT();
  const [isSaving, setIsSaving] = useState(false);
  const last = useLastPresent(card);
  return (
    <Sheet
      visible={card !== undefined}
      title={t('bqCardLimitsTitle')}
      closeOnDrag={!isSaving}
      onClose={() => {
        if (!isSaving) onClose();
      }}
    >
      {last && (
        <LimitsForm
          card={last}
          onSaving={setIsSaving}
          onUnanswered={onUnanswered}
          onDone={(cards) => {
            if (cards) onSaved(cards);
            onClose();
          }}
        />
      )}
    </Sheet>
  );
}

interface FormProps extends Pick<Props, 'onUnanswered'> {
  card: BankCard;
  onSaving: (isSaving: boolean) => void;
  onDone: (cards?: BankCard[]) => void;
}

/** Mounted anew at every opening, so it begins with the limits in force. */
function LimitsForm({ card, onSaving, onDone, onUnanswered }: FormProps) {
  const { id, limits, limitsMax, spent } = card;
  const t = useT();
  /** Only what differs is sent. After a lost answer nothing is known to be in force. */
  const [known, setKnown] = useState<Partial<CardLimits>>(limits);
  const [typed, setTyped] = useState({
    perTransaction: String(limits.perTransaction),
    daily: String(limits.daily),
    monthly: String(limits.monthly),
  });

  async function save() {
    const changed: Partial<CardLimits> = {};
    for (const { name } of FIELDS) {
      const limit = parseLimit(typed[name]);
      if (limit === undefined) throw new BankError('BANK_CARD_LIMIT');
      if (limit !== known[name]) changed[name] = limit;
    }
    if (Object.keys(changed).length === 0) return onDone();
    onSaving(true);
    const cards = await Bank.setCardLimits(id, changed);
    onSaving(false);
    toast.show(t('bqCardLimitsSaved'));
    return onDone(cards);
  }

  const { submit, busy, error } = useSubmit(save, (reason) => {
    onSaving(false);
    if (isRefusal(reason)) return;
    setKnown({});
    void onUnanswered();
  });

  return (
    <>
      {spent && (
        <Text style={s.small}>
          {`${t('bqCardSpentToday', { amount: eur(spent.today) })} · ${t('bqCardSpentMonth', { amount: eur(spent.month) })}`}
        </Text>
      )}
      {FIELDS.map(({ name, label }) => (
        <Field
          key={name}
          label={t(label)}
          editable={!busy}
          keyboardType="decimal-pad"
          returnKeyType="done"
          hint={t('bqCardLimitMax', { amount: eur(limitsMax?.[name]) })}
          value={typed[name]}
          onChangeText={(text) => setTyped((now) => ({ ...now, [name]: text.replace(/[^\d.,]/g, '') }))}
        />
      ))}
      {error !== undefined && (
        <Text role="alert" style={[s.error, styles.error]}>
          {errText(t, error)}
        </Text>
      )}
      <BButton title={t('bqCardSave')} loading={busy} onPress={submit} style={styles.save} />
    </>
  );
}

const styles = StyleSheet.create({
  error: { marginTop: 12 },
  save: { marginVertical: 16 },
});
