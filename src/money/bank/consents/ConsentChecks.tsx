/*
 * Draws the switches for terms, fees and debit, with texts filled from the loaded documents and
 * fee sheet. The ticks belong to the caller: a switch hands a whole new choice to `onChange` and
 * moves only when that comes back as `value`. The one state kept here is whether the fee sheet is
 * unfolded.
 */
import { type ReactNode, useState } from 'react';

import { phoneDay } from '@/core/format/phoneDates';
import type { BankConsents, ConsentChoice } from '@/money/bank/client/BankConsents';
import { BankSwitch } from '@/money/bank/kit/BankSwitch';
import { eur } from '@/money/bank/kit/eur';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { DocumentLinks } from './DocumentLinks';
import { FeeSheetView } from './FeeSheetView';
import { Link } from './Link';

interface Props {
  data: BankConsents;
  value: ConsentChoice;
  onChange: (value: ConsentChoice) => void;
}

const SHORT_DAY = { day: '2-digit', month: '2-digit', year: 'numeric' } as const;

export function ConsentChecks({ data, value, onChange }: Props) {
  const t = useT();
  const [showsFees, setShowsFees] = useState(false);
  const { sheet, documents } = data;

  // A plain function and not a component, since a component defined in here would be a new type at
  // each render and its switches would be remounted. The spread carries the other two ticks over.
  // The visible text is hidden from screen readers because the switch already has it as its label.
  const check = (name: keyof ConsentChoice, text: string, children?: ReactNode) => (
    <View style={styles.check}>
      <BankSwitch label={text} value={value[name]} onChange={(on) => onChange({ ...value, [name]: on })} />
      <View style={s.grow}>
        <Text aria-hidden style={[s.small, styles.text]}>
          {text}
        </Text>
        {children}
      </View>
    </View>
  );

  // The link under the fees has the role of a button, as it unfolds the sheet in place. The link
  // to the full fee document shows only while the sheet is open.
  return (
    <View>
      {check(
        'acceptTerms',
        t('bqConsentTerms', {
          version: documents.terms.version,
          date: phoneDay(documents.terms.date, SHORT_DAY),
        }),
        <DocumentLinks document={documents.terms} label={t('bqConsentTermsLink')} />,
      )}
      {check(
        'acceptFees',
        t('bqConsentFees', { activation: eur(sheet.activation), monthly: eur(sheet.monthly) }),
        <Link
          role="button"
          label={t(showsFees ? 'bqConsentFeesHide' : 'bqConsentFeesShow')}
          icon={showsFees ? 'chevron-up' : 'chevron-down'}
          onPress={() => setShowsFees(!showsFees)}
        />,
      )}
      {showsFees && (
        <View style={styles.fees}>
          <FeeSheetView full sheet={sheet} />
          <DocumentLinks document={documents.fees} label={t('bqConsentFeesFull')} />
        </View>
      )}
      {check('authorizeDebit', t('bqConsentDebit'))}
    </View>
  );
}

const styles = StyleSheet.create({
  check: { flexDirection: 'row', gap: 12, marginTop: 16 },
  text: { fontSize: 13, lineHeight: 19 },
  fees: { marginTop: 10 },
});
