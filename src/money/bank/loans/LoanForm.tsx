/*
 * Lets the member put together a loan request, shows what it would cost, and sends it. Choices and
 * typed text live in a module-wide draft, while the two consents live in the component. Each
 * render builds one request body from both, which feeds the preview as well as the request. The
 * outcome goes up through onMessage, and onChanged lets the parent catch up after a request.
 */
import { type ReactNode, useState } from 'react';

import { openWebUrl } from '@/core/openWebUrl';
import { useLanguage } from '@/i18n/appLanguage';
import { createTypedStore } from '@/lib/createTypedStore';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { Banking } from '@/money/balance/client/Banking';
import type { LoanRequestBody, LoansInfo } from '@/money/balance/client/Loan';
import { toastError } from '@/money/bank/account/toastError';
import { parseLimit } from '@/money/bank/cards/parseLimit';
import { Link } from '@/money/bank/consents/Link';
import { BankSwitch } from '@/money/bank/kit/BankSwitch';
import { BButton } from '@/money/bank/kit/BButton';
import { errText } from '@/money/bank/kit/errText';
import { eur } from '@/money/bank/kit/eur';
import { Field } from '@/money/bank/kit/Field';
import { Panel } from '@/money/bank/kit/Panel';
import { Pill } from '@/money/bank/kit/Pill';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { Slider } from '@/ui/inputs/Slider';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';

import { employmentLabel, purposeLabel } from './loanRules';
import type { LoanMessage } from './Loans';

/**
 * Milliseconds for which the sliders must rest before a preview is loaded.
 */
const SETTLE_MS = 350;
const AMOUNT_STEP = 100;

/** What the member has chosen and typed. It outlives the form, so that a look at another tab loses nothing. */
const draft = createTypedStore<Partial<Draft>>('loan', {});

/**
 * Income stays as the text that was typed, so half-finished input is kept and is parsed anew on
 * each render.
 */
interface Draft extends Record<'purpose' | 'employment' | 'income' | 'note', string> {
  amount: number;
  months: number;
}

/**
 * Merges into the latest draft, so fields that are not named keep their values.
 */
const change = (fields: Partial<Draft>) => draft.update((now) => ({ ...now, ...fields }));

interface Props {
  info: LoansInfo;
  onChanged: () => unknown;
  onMessage: (message: LoanMessage | undefined) => void;
}

export function LoanForm({ info, onChanged, onMessage }: Props) {
  const t = useT();
  const lang = useLanguage();
  // The draft holds only what was touched. An untouched slider therefore stands at the minimum
  // that `info` gives, and would follow it if that changed.
  const { amount = info.amount.min, months = info.months.min, ...typed } = useStore(draft);
  // The first employment is preselected, but the purpose starts empty and has to be chosen before
  // the button works.
  const { purpose = '', employment = info.employments[0] ?? '', income = '', note = '' } = typed;
  // Both consents are kept out of the draft on purpose of the request: they start off at every
  // mount and must be given again.
  const [consent, setConsent] = useState(false);
  const [termsRead, setTermsRead] = useState(false);

  const monthlyIncome = parseLimit(income);
  // An empty income is allowed and goes out as null. Text that parseLimit cannot read shows a hint
  // and disables the button, so it does not go out from there as null too.
  const isIncomeUnclear = income !== '' && monthlyIncome === undefined;

  const form: LoanRequestBody = {
    amount,
    months,
    purpose,
    employment,
    monthlyIncome: monthlyIncome ?? null,
    note: note || undefined,
    consent,
    termsRead,
    lang,
  };

  // A request that fails skips the steps after it, so the note and both consents stay for another
  // try. After a success they are cleared, while amount, duration, purpose, employment and income
  // remain.
  const sending = useSubmit(
    async () => {
      // Takes away the message of the last attempt, which would otherwise stand beside the new
      // one.
      onMessage(undefined);
      await Banking.requestLoan(form);
      onMessage({ ok: true, text: t('bkLoanSent') });
      change({ note: '' });
      setConsent(false);
      setTermsRead(false);
      await onChanged();
    },
    (error) => onMessage({ ok: false, text: errText(t, error) }),
  );

  // A function that returns elements, not a component: a component defined in here would be a new
  // type on each render, and its pills would be mounted again.
  const choice = (
    label: string,
    options: readonly string[],
    chosen: string,
    labelOf: typeof purposeLabel,
    choose: (option: string) => void,
  ) => (
    <View role="group" aria-label={label}>
      <Text style={[s.small, styles.label]}>{label}</Text>
      <View style={styles.pills}>
        {options.map((option) => (
          <Pill
            key={option}
            label={labelOf(option, t)}
            active={option === chosen}
            onPress={() => choose(option)}
          />
        ))}
      </View>
    </View>
  );

  // The text is hidden from screen readers because the switch already speaks the same label.
  const tick = (label: string, value: boolean, onChange: (value: boolean) => void) => (
    <View style={[s.row, styles.tick]}>
      <BankSwitch label={label} value={value} onChange={onChange} />
      <Text aria-hidden style={[s.small, s.grow]}>
        {label}
      </Text>
    </View>
  );

  // Both sliders write to the draft at once, so the figures beside them follow the finger while
  // the preview waits.
  return (
    <Form sending={sending} title={t('bkLoanTitle')}>
      <Panel>
        <Text role="heading" style={s.h2}>
          {t('bkLoanTitle')}
        </Text>
        <Measure label={t('bkLoanAmount')} figure={eur(amount)}>
          <Slider
            label={t('bkLoanAmount')}
            {...info.amount}
            step={AMOUNT_STEP}
            value={amount}
            valueText={eur(amount)}
            onChange={(value) => change({ amount: value })}
          />
        </Measure>
        <Measure label={t('bkLoanDuration')} figure={`${months} ${t('bkMonths')}`}>
          <Slider
            label={t('bkLoanDuration')}
            {...info.months}
            step={1}
            value={months}
            valueText={`${months} ${t('bkMonths')}`}
            onChange={(value) => change({ months: value })}
          />
        </Measure>
        <Preview form={form} />
        {choice(t('bkLoanPurpose'), info.purposes, purpose, purposeLabel, (value) =>
          change({ purpose: value }),
        )}
        {choice(t('bkLoanEmployment'), info.employments, employment, employmentLabel, (value) =>
          change({ employment: value }),
        )}
        <Field
          label={t('bkLoanIncome')}
          keyboardType="decimal-pad"
          hint={isIncomeUnclear ? t('bqAmountDecimals') : undefined}
          value={income}
          onChangeText={(text) => change({ income: text })}
        />
        <Field label={t('bkLoanNote')} value={note} onChangeText={(text) => change({ note: text })} />
        {tick(t('bkLoanConsent'), consent, setConsent)}
        {tick(t('bkLoanTermsRead'), termsRead, setTermsRead)}
        <BButton
          title={t('bkLoanSend')}
          loading={sending.busy}
          disabled={!purpose || !consent || !termsRead || isIncomeUnclear}
          onPress={sending.submit}
          style={styles.send}
        />
      </Panel>
    </Form>
  );
}

interface MeasureProps {
  label: string;
  figure: string;
  children: ReactNode;
}

/**
 * A label and its current figure on one line, with the slider beneath.
 */
const Measure = ({ label, figure, children }: MeasureProps) => (
  <View style={styles.measure}>
    <View style={s.row}>
      <Text style={[s.small, s.grow]}>{label}</Text>
      <Text style={s.body}>{figure}</Text>
    </View>
    {children}
  </View>
);

/** What the loan would cost, a moment after the last change. */
function Preview({ form }: { form: LoanRequestBody }) {
  const t = useT();
  const { amount, months, lang } = form;
  // Dragging from 1000 to 1500 changes `amount` at every step, but this value moves on only after
  // 350 ms of rest, so the steps between cause no load.
  const settledAmount = useDebouncedValue(amount, SETTLE_MS);
  const settledMonths = useDebouncedValue(months, SETTLE_MS);
  // The rest of the form is passed along as it is now, but only amount, months and language are in
  // the load's key. Typing a note or picking a purpose starts no new preview.
  const asked = { ...form, amount: settledAmount, months: settledMonths };
  const { data: terms } = useLoad(['loan-preview', settledAmount, settledMonths, lang], () =>
    Banking.previewLoan(asked),
  );
  // The link appears only when the settled figures equal the chosen ones, so the PDF is asked for
  // with the amount and months on screen. A failure goes to a toast, not to the form's message.
  const { submit, busy } = useSubmit(async () => openWebUrl(await Banking.previewPdfUrl(asked)), toastError);
  // Terms of the previous figures must not stand under new ones, so nothing is shown until both
  // values have settled and their terms are there. The empty view keeps the minimum height of 78,
  // which stops the fields below from jumping.
  if (!terms || amount !== settledAmount || months !== settledMonths) return <View style={styles.preview} />;

  return (
    <View style={styles.preview}>
      <Text style={s.h2}>{`${eur(terms.installment)} / ${t('bkMonthShort')}`}</Text>
      <Text style={s.small}>{`TAN ${terms.rate}% · TAEG ${terms.taeg}%`}</Text>
      <Link label={t('bkLoanPreviewPdf')} busy={busy} onPress={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  measure: { marginTop: 14 },
  preview: { minHeight: 78, justifyContent: 'center' },
  label: { marginTop: 14, marginBottom: 8 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tick: { marginTop: 14 },
  send: { marginTop: 16 },
});
