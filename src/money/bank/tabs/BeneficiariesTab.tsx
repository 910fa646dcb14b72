/*
 * Lists the saved payees and lets the member remove them one by one. The list is loaded by the
 * parent and is not edited here. A removal goes to the bank, and once it is settled the payee is
 * noted as gone in `payeeChanges`. If the removal fails, an error is shown and nothing is noted.
 */
import { dotted } from '@/core/format/dotted';
import { untilGone } from '@/core/http/isGone';
import { answerOrGone } from '@/core/sending/answerOr';
import type { Load } from '@/lib/useLoad';
import { useRowSubmit } from '@/lib/useRowSubmit';
import { toastError } from '@/money/bank/account/toastError';
import { Bank } from '@/money/bank/client/Bank';
import type { BankBeneficiary } from '@/money/bank/client/BankAccount';
import { B } from '@/money/bank/kit/B';
import { Panel } from '@/money/bank/kit/Panel';
import { PayeeBubble } from '@/money/bank/kit/PayeeBubble';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Loaded } from '@/ui/states/Loaded';
import { CutText } from '@/ui/text/CutText';

import { payeeChanges } from './payeeChanges';
import { TabPage } from './TabPage';

/** When no answer came, the bank's list tells whether the payee has gone. */
const removePayee = ({ id }: BankBeneficiary) =>
  answerOrGone(untilGone(Bank.deleteBeneficiary(id)), id, Bank.beneficiaries);

export function BeneficiariesTab({ payees }: { payees: Load<BankBeneficiary[]> }) {
  const t = useT();
  // `toastError` is the second argument of `then`, so it answers for a failed removal and not for
  // an error thrown while noting one. Success and failure exclude each other: a payee is never
  // noted as gone after a removal that failed.
  const remove = useRowSubmit('payee', (payee: BankBeneficiary) =>
    removePayee(payee).then(
      // Not the list in the answer, which may still hold one that was removed meanwhile.
      () => payeeChanges.note(payee.id, { isGone: true }),
      toastError,
    ),
  );

  // The empty text is inside `Loaded`, so it appears for a list that has arrived with no payees
  // and not while one is loading. The dividing line is skipped for the first row: three payees
  // have two lines between them. The busy state is looked up by the payee's id, so the spinner
  // shows in the row being removed while the others keep their icons.
  return (
    <TabPage>
      <Loaded source={payees}>
        {(items) => (
          <Panel flush>
            {items.length === 0 && <Text style={[s.small, styles.empty]}>{t('bqNoPayees')}</Text>}
            {items.map((payee, index) => (
              <View key={payee.id} style={[s.row, styles.row, index > 0 && s.ruled]}>
                <PayeeBubble name={payee.name} />
                <View style={s.grow}>
                  <Text style={s.body}>{payee.name}</Text>
                  <CutText lines={1} style={[s.small, s.mono]}>
                    {dotted(payee.ibanFormatted, payee.bic)}
                  </CutText>
                </View>
                <IconButton
                  icon="trash-2"
                  size={18}
                  color={B.mute}
                  label={t('bqRemove', { name: payee.name })}
                  loading={remove.isBusy(payee.id)}
                  onPress={() => remove.submit(payee)}
                />
              </View>
            ))}
          </Panel>
        )}
      </Loaded>
    </TabPage>
  );
}

const styles = StyleSheet.create({
  row: { paddingStart: 14, paddingEnd: 4, paddingVertical: 10 },
  empty: { padding: 20, textAlign: 'center' },
});
