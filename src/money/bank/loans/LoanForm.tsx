import { type ReactNode, useState } from 'react';

import { isRefusal } from '@/core/http/readFailure';
import { openWebUrl } from '@/core/openWebUrl';
import { useLanguage } from '@/i18n/appLanguage';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { Banking } from '@/money/balance/client/Banking';
import type { LoanRequestBody, LoansInfo } from '@/money/balance/client/Loan';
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

import { employmentLabel, purposeLabel } from './loanRules';
import type { LoanMessage } from './Loans';

const SETTLE_MS = 350;
const AMOUNT_STEP = 100;

interface Props {
  info: LoansInfo;
  onChanged: () => unknown;
  onMessage: (message: LoanMessage | undefined) => void;
}

export function LoanForm({ info, onChanged, onMessage }: Props) {
  const t = useT();
  const lang = useLanguage();
  const [amount, setAmount] = useState(info.amount.min);
  const [months, setMonths] = useState(info.months.min);
  const [purpose, setPurpose] = useState('');
  const [employment, setEmployment] = useState(info.employments[0] ?? '');
  const [income, setIncome] = useState('');
  const [note, setNote] = useState('');
  const [consent, setConsent] = useState(false);
  const [termsRead, setTermsRead] = useState(false);

  const monthlyIncome = parseLimit(income);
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

  const { submit, busy } = useSubmit(
    async () => {
      onMessage(undefined);
      await Banking.requestLoan(form);
      onMessage({ ok: true, text: t('bkLoanSent') });
      setNote('');
      setConsent(false);
      setTermsRead(false);
      await onChanged();
    },
    (error) => {
      onMessage({ ok: false, text: errText(t, error) });
      // The request may have arrived although no answer did.
      if (!isRefusal(error)) void onChanged();
    },
  );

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

  const tick = (label: string, value: boolean, onChange: (value: boolean) => void) => (
    <View style={[s.row, styles.tick]}>
      <BankSwitch label={label} value={value} onChange={onChange} />
      <Text aria-hidden style={[s.small, s.grow]}>
        {label}
      </Text>
    </View>
  );

  return (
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
          onChange={setAmount}
        />
      </Measure>
      <Measure label={t('bkLoanDuration')} figure={`${months} ${t('bkMonths')}`}>
        <Slider label={t('bkLoanDuration')} {...info.months} step={1} value={months} onChange={setMonths} />
      </Measure>
      <Preview form={form} />
      {choice(t('bkLoanPurpose'), info.purposes, purpose, purposeLabel, setPurpose)}
      {choice(t('bkLoanEmployment'), info.employments, employment, employmentLabel, setEmployment)}
      <Field
        label={t('bkLoanIncome')}
        keyboardType="decimal-pad"
        hint={isIncomeUnclear ? t('bqAmountDecimals') : undefined}
        value={income}
        onChangeText={setIncome}
      />
      <Field label={t('bkLoanNote')} value={note} onChangeText={setNote} />
      {tick(t('bkLoanConsent'), consent, setConsent)}
      {tick(t('bkLoanTermsRead'), termsRead, setTermsRead)}
      <BButton
        title={t('bkLoanSend')}
        loading={busy}
        disabled={!purpose || !consent || !termsRead || isIncomeUnclear}
        onPress={submit}
        style={styles.send}
      />
    </Panel>
  );
}

interface MeasureProps {
  label: string;
  figure: string;
  children: ReactNode;
}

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
  const settledAmount = useDebouncedValue(amount, SETTLE_MS);
  const settledMonths = useDebouncedValue(months, SETTLE_MS);
  const asked = { ...form, amount: settledAmount, months: settledMonths };
  const { data: terms } = useLoad(['loan-preview', settledAmount, settledMonths, lang], () =>
    Banking.previewLoan(asked),
  );
  const { submit, busy } = useSubmit(async () => openWebUrl(await Banking.previewPdfUrl(asked)));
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
