/*
 * Draws the transfer form from the state it is given and keeps none of its own. Every edit goes
 * through `change`, which also withdraws `agreed`. The continue button calls `check`, which sets
 * `agreed` at once, so the button gives way to the confirmation below the panel while the quote is
 * still being fetched. Editing clears `agreed` again and leaves the draft as it was.
 */
import { cleanAmountInput } from '@/lib/amount';
import type { BankAccountInfo, BankBeneficiary } from '@/money/bank/client/BankAccount';
import type { TransferScheme } from '@/money/bank/client/BankStatus';
import { BankSwitch } from '@/money/bank/kit/BankSwitch';
import { BButton } from '@/money/bank/kit/BButton';
import { eur } from '@/money/bank/kit/eur';
import { Field } from '@/money/bank/kit/Field';
import { Panel } from '@/money/bank/kit/Panel';
import { ResultNotice } from '@/money/bank/kit/ResultNotice';
import { s } from '@/money/bank/kit/s';
import { Segmented } from '@/money/bank/kit/Segmented';
import { useT } from '@/money/bank/kit/useT';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';

import { RecentPayees } from './RecentPayees';
import { TransferCheck } from './TransferCheck';
import { canContinue, isAmountUnclear } from './transferRules';
import type { TransferState } from './useTransfer';

const MAX_REFERENCE_LENGTH = 140;

interface Props {
  acct: BankAccountInfo;
  /**
   * The choice between schemes appears only when there is more than one; otherwise the draft's
   * scheme stands without a control.
   */
  schemes: readonly TransferScheme[];
  payees: readonly BankBeneficiary[];
  transfer: TransferState;
}

export function TransferForm({ acct, schemes, payees, transfer }: Props) {
  const t = useT();
  // The draft is derived, not stored as shown: typing an IBAN other than the picked payee's also
  // drops the scheme, BIC and reference that came with that payee, unless the member entered them.
  // `result` is independent of `agreed`, so a success stays in view while the next transfer is
  // typed, until `send` clears it.
  const { draft, agreed, result, change } = transfer;
  // This changes only the label of the BIC field. Under both schemes the text is upper-cased, and
  // `bodyOf` turns an empty one into undefined.
  const isSwift = draft.scheme === 'SWIFT';

  // The amount's hint and the continue button follow the same pattern in the rules. "12.50" shows
  // the available balance and counts as 12.5, while "1.500" shows the hint about decimals and
  // counts as 0, which keeps the button disabled. An empty amount also disables it, but still
  // shows the balance.
  return (
    <Form sending={transfer.sending} title={t('bqNewTransfer')}>
      <RecentPayees payees={payees} onPick={transfer.fillIn} />
      <Panel>
        <Text role="heading" style={s.h2}>
          {t('bqNewTransfer')}
        </Text>
        {schemes.length > 1 && (
          <Segmented
            items={schemes.map((value) => ({
              value,
              label: t(value === 'SEPA' ? 'bqSepaArea' : 'bqInternational'),
            }))}
            value={draft.scheme}
            onChange={(scheme) => change({ scheme })}
          />
        )}
        <Field
          label={t('bqPayeeName')}
          autoCapitalize="words"
          value={draft.name}
          onChangeText={(name) => change({ name })}
        />
        <Field
          mono
          label="IBAN"
          keyboardType="numbers-and-punctuation"
          autoCapitalize="characters"
          autoCorrect={false}
          value={draft.iban}
          onChangeText={(iban) => change({ iban: iban.toUpperCase() })}
        />
        <Field
          mono
          label={isSwift ? 'BIC / SWIFT' : t('bqBicOpt')}
          autoCapitalize="characters"
          autoCorrect={false}
          value={draft.bic}
          onChangeText={(bic) => change({ bic: bic.toUpperCase() })}
        />
        <Field
          label={t('bqAmountEur')}
          keyboardType="decimal-pad"
          placeholder="0.00"
          hint={
            isAmountUnclear(draft.amount)
              ? t('bqAmountDecimals')
              : t('bqAvailable', { amount: eur(acct.balance) })
          }
          value={draft.amount}
          onChangeText={(amount) => change({ amount: cleanAmountInput(amount) })}
        />
        <Field
          label={t('bqRefOpt')}
          maxLength={MAX_REFERENCE_LENGTH}
          placeholder={t('bqRefPh')}
          value={draft.reference}
          onChangeText={(reference) => change({ reference })}
        />
        <View style={[s.row, styles.save]}>
          <Text aria-hidden style={[s.body, s.grow]}>
            {t('bqSavePayee')}
          </Text>
          <BankSwitch
            label={t('bqSavePayee')}
            value={draft.saveBeneficiary}
            onChange={(saveBeneficiary) => change({ saveBeneficiary })}
          />
        </View>
        {result && <ResultNotice {...result} />}
        {!agreed && (
          <BButton
            title={t('bqContinue')}
            disabled={!canContinue(draft)}
            // The last one is still on its way, and the form waits for it.
            loading={transfer.busy}
            onPress={transfer.check}
            style={styles.button}
          />
        )}
      </Panel>
      {agreed && <TransferCheck acct={acct} agreed={agreed} transfer={transfer} />}
    </Form>
  );
}

const styles = StyleSheet.create({
  save: { marginTop: 16 },
  button: { marginTop: 16 },
});
