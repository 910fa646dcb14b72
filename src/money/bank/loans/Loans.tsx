/*
 * Loads the member's loans and lays out the request form, one shared result notice and an item for
 * each loan. The form and the items report back in two ways: onChanged reads the list again, and
 * onMessage sets the notice. Which plan is open and which loan is being signed is kept here rather
 * than in the items, so that one loan at a time has either.
 */
import { useState } from 'react';

import { useOnPayment } from '@/core/payment/useOnPayment';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { Banking } from '@/money/balance/client/Banking';
import { B } from '@/money/bank/kit/B';
import { BButton } from '@/money/bank/kit/BButton';
import { errText } from '@/money/bank/kit/errText';
import { Panel } from '@/money/bank/kit/Panel';
import { ResultNotice } from '@/money/bank/kit/ResultNotice';
import { s } from '@/money/bank/kit/s';
import { SectionTitle } from '@/money/bank/kit/SectionTitle';
import { useT } from '@/money/bank/kit/useT';
import { useIsWatched } from '@/navigation/useIsWatched';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';

import { LoanForm } from './LoanForm';
import { LoanItem } from './LoanItem';

/**
 * The outcome of an action on a loan; undefined in its place clears the notice.
 */
export interface LoanMessage {
  ok: boolean;
  text: string;
}

/** The member's loans, under the form by which they ask for one. Give it a page that scrolls. */
export function Loans() {
  const t = useT();
  // Data and error can both be present: the loans already read then stay on screen under the
  // error, marked as outdated.
  const { data: info, error, refreshing, refresh } = useLoad(['loans'], Banking.loans);
  // Shared by the form and all items, so a new result replaces the previous one wherever it came
  // from.
  const [message, setMessage] = useState<LoanMessage>();
  // The id of the loan whose plan is open. Opening the plan of loan 2 closes that of loan 1, and
  // toggling the open one sets this to undefined.
  const [planOf, setPlanOf] = useState<string>();
  // Kept apart from planOf, so a plan can stay open while its loan is signed.
  const [signing, setSigning] = useState<string>();
  useOnReturn(useIsWatched(), refresh);
  useOnPayment(refresh);

  // The spinner stands only for a first load without an outcome. Later refreshes keep the list
  // mounted, and with it what was typed in the form or a signature.
  if (!info && error === undefined) return <ActivityIndicator color={B.mute} />;
  return (
    <View>
      {error !== undefined && (
        <Panel style={styles.failed}>
          <Text role="alert" style={s.error}>
            {errText(t, error)}
          </Text>
          <BButton variant="ghost" title={t('bqRetry')} onPress={refresh} />
        </Panel>
      )}
      {info?.enabled === false && (
        <Panel>
          <Text style={s.body}>{t('bkLoansOff')}</Text>
        </Panel>
      )}
      {info?.enabled && <LoanForm info={info} onChanged={refresh} onMessage={setMessage} />}
      {message && <ResultNotice {...message} />}
      {info && info.loans.length > 0 && <SectionTitle>{t('bkMyLoans')}</SectionTitle>}
      {info?.loans.map((loan) => (
        <LoanItem
          key={loan.id}
          loan={loan}
          isOutdated={error !== undefined}
          isReloading={refreshing}
          isPlanOpen={planOf === loan.id}
          onTogglePlan={() => setPlanOf(planOf === loan.id ? undefined : loan.id)}
          isSigning={signing === loan.id}
          onSigning={(isOn) => setSigning(isOn ? loan.id : undefined)}
          onChanged={refresh}
          onMessage={setMessage}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ failed: { marginBottom: 12 } });
