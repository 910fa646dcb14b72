/*
 * Shows the page that stands in for the account until it can be used. The loaded status decides
 * between a spinner, an error and a step, and `Step` turns the status into a message, the opening
 * form or the activation panel. The steps don't alter the status themselves: the form and the
 * panel are given `reload`, and the next answer from the bank chooses what follows.
 */
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type Load, useLoad } from '@/lib/useLoad';
import { Bank } from '@/money/bank/client/Bank';
import type { BankStatus } from '@/money/bank/client/BankStatus';
import { TopBar } from '@/money/bank/frame/TopBar';
import { B } from '@/money/bank/kit/B';
import { BButton } from '@/money/bank/kit/BButton';
import { errText } from '@/money/bank/kit/errText';
import { IconBubble } from '@/money/bank/kit/IconBubble';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import type { IconName } from '@/ui/icons/Icon';
import { ActivityIndicator, RefreshControl, StyleSheet, Text, View } from '@/ui/primitives';
import { FormScrollView } from '@/ui/screen/FormScrollView';

import { ActivationPanel } from './ActivationPanel';
import { Onboarding } from './Onboarding';

interface Props {
  status: Load<BankStatus>;
  switcher: ReactNode;
}

/** What a member sees until the account can be used. */
export function StatusPage({ status: { data: status, error, reload }, switcher }: Props) {
  const t = useT();
  // The content ends 40 above the bottom inset: an inset of 34 gives a padding of 74.
  const insets = useSafeAreaInsets();
  // Error and status are tested apart, so when both are present the message stands above the step
  // that is already known. The retry button is for the case without a status; otherwise pulling
  // down reloads.
  return (
    <View style={styles.page}>
      <TopBar switcher={switcher} />
      <FormScrollView
        contentContainerStyle={[styles.content, { paddingBottom: insets.bottom + 40 }]}
        refreshControl={<RefreshControl refreshing={false} onRefresh={() => void reload()} />}
      >
        {!status && error === undefined && <ActivityIndicator color={B.mute} />}
        {error !== undefined && (
          <View style={styles.error}>
            <Text role="alert" style={s.error}>
              {errText(t, error)}
            </Text>
            {!status && <BButton variant="ghost" title={t('bqRetry')} onPress={reload} />}
          </View>
        )}
        {status && <Step status={status} reload={reload} />}
      </FormScrollView>
    </View>
  );
}

/**
 * The order of the tests matters. A service that is not enabled hides everything else, the opening
 * form included, and the customer must be known to exist before its status is read.
 */
function Step({ status, reload }: { status: BankStatus; reload: () => unknown }) {
  const t = useT();
  const { enabled, hasAccount, activationPending, customer } = status;

  if (!enabled) return <News icon="clock" title={t('bqSoon')} text={t('bqSoonText')} />;
  // Once the bank has the request, the reloaded status brings a customer, and this line no longer
  // matches. That is how the form gives way to the next step.
  if (!customer) return <Onboarding onDone={reload} />;
  if (customer.status === 'pending_kyc') return <Verifying />;
  // The reviewer's note takes the place of the standard text when there is one.
  if (customer.status === 'rejected')
    return (
      <News icon="x-circle" title={t('bqNotOpened')} text={customer.reviewNote ?? t('bqKycRejectedText')} />
    );
  // All three must hold: an active customer, an existing account and an activation that is still
  // pending.
  if (customer.status === 'active' && hasAccount && activationPending)
    return <ActivationPanel status={status} onActivated={reload} />;
  // Any other combination leaves the page empty below the top bar, for example an active customer
  // with nothing pending.
  return null;
}

/** Speaks of the activation fee only once the bank has it. */
function Verifying() {
  const t = useT();
  const { data: fee } = useLoad(['bank-activation'], Bank.activation);
  // Both flags must be false in an answer that has arrived. While the answer loads, or when
  // `isPending` is true and `required` false, the text speaks of the check alone.
  const isPaid = fee && !fee.isPending && !fee.required;
  return <News icon="clock" title={t('bqVerifying')} text={t(isPaid ? 'bqKycPaidText' : 'bqKycCheckText')} />;
}

/**
 * The one layout for a step that asks nothing of the member: not enabled yet, being verified, or
 * rejected.
 */
const News = ({ icon, title, text }: { icon: IconName; title: string; text: string }) => (
  <Panel>
    <IconBubble name={icon} />
    <Text role="heading" style={[s.h2, styles.title]}>
      {title}
    </Text>
    <Text style={s.p}>{text}</Text>
  </Panel>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: B.bg },
  content: { padding: 16 },
  error: { marginBottom: 16 },
  title: { marginTop: 12 },
});
