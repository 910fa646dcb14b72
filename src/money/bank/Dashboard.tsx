/*
 * Shows the personal euro account as a set of tabs between a top bar and a bottom bar. The account
 * and the payees are loaded once here and shared by the tabs, and both are read again on bank news
 * and after a payment. The bottom bar either changes the tab or names an action, which is looked
 * up and run here.
 */
import { type ReactNode, useState } from 'react';

import { useOnPayment } from '@/core/payment/useOnPayment';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { goBack } from '@/navigation/navigate';
import { StyleSheet, View } from '@/ui/primitives';
import { Loaded } from '@/ui/states/Loaded';
import { toast } from '@/ui/toast';

import { shareDetails } from './account/shareDetails';
import { shareProof } from './account/shareProof';
import { toastError, toastErrorLong } from './account/toastError';
import { BankBottomBar } from './bar/BankBottomBar';
import type { DashboardTab } from './bar/barItems';
import { CardsTab } from './cards/CardsTab';
import { Bank } from './client/Bank';
import type { BankDashboard } from './client/BankAccount';
import type { TransferScheme } from './client/BankStatus';
import { TopBar } from './frame/TopBar';
import { B } from './kit/B';
import { useT } from './kit/useT';
import { Loans } from './loans/Loans';
import { BeneficiariesTab } from './tabs/BeneficiariesTab';
import { OverviewTab } from './tabs/OverviewTab';
import { payeeChanges } from './tabs/payeeChanges';
import { StatementsTab } from './tabs/StatementsTab';
import { TabPage } from './tabs/TabPage';
import { TransactionsTab } from './tabs/TransactionsTab';
import { TransferForm } from './transfer/TransferForm';
import type { TransferState } from './transfer/useTransfer';
import { useBankNews } from './useBankNews';

const TEST_MONEY = 500;

interface Props {
  schemes: readonly TransferScheme[];
  transfer: TransferState;
  /** Test money can be added. */
  testCredit: boolean;
  switcher: ReactNode;
  /** Points to where vCVQ can be exchanged for euros. */
  vcvqHint: ReactNode;
}

/** The member's own euro account, by tabs. */
export function Dashboard({ schemes, transfer, testCredit, switcher, vcvqHint }: Props) {
  const t = useT();
  const [tab, setTab] = useState<DashboardTab>('overview');
  // Kept here rather than in the overview, which is unmounted on a change of tab and would forget
  // the choice.
  const [hidden, setHidden] = useState(false);
  const load = useLoad(['bank-account'], Bank.dashboard);
  const payees = useLoad(['bank-payees'], Bank.beneficiaries, payeeChanges);
  // Gives back one promise for both loads, so that whoever triggers it can wait until they are
  // done.
  const reload = () => Promise.all([load.reload(), payees.reload()]);
  useBankNews(reload);
  useOnPayment(reload);

  const proof = useSubmit(shareProof, toastError);
  // The order matters: the account is read again before the toast, so that the new balance is
  // there when success is announced. If the credit fails, neither step runs and the error goes to
  // `toastErrorLong`.
  const addTest = useSubmit(async () => {
    await Bank.sandboxCredit(TEST_MONEY);
    await load.reload();
    toast.show(t('bqAddTestOk'));
  }, toastErrorLong);
  // The keys are the action names that the bottom bar reports. The bar can be used before the
  // account has loaded, so sharing has to cope with an undefined account.
  const actions = {
    share: () => void shareDetails(load.data?.account),
    proof: proof.submit,
    deposit: addTest.submit,
    exit: goBack,
  };

  // The record type demands a page for each tab, so adding a tab without one doesn't compile. The
  // entries are functions so that only the open tab is built, and only once `Loaded` has data to
  // pass in.
  const pages: Record<DashboardTab, (data: BankDashboard) => ReactNode> = {
    overview: (data) => (
      <OverviewTab
        dashboard={data}
        vcvqHint={vcvqHint}
        hidden={hidden}
        onToggleHidden={() => setHidden(!hidden)}
        onShowAll={() => setTab('transactions')}
      />
    ),
    // The form doesn't wait for the payees: until they are read, it gets an empty list.
    transfer: ({ account }) => (
      <TabPage>
        <TransferForm acct={account} schemes={schemes} payees={payees.data ?? []} transfer={transfer} />
      </TabPage>
    ),
    transactions: ({ transactions }) => <TransactionsTab rows={transactions} />,
    statements: ({ months }) => <StatementsTab months={months} />,
    // Takes the whole load instead of its data, because `Loaded` below watches the account only
    // and says nothing of the state of the payees.
    beneficiaries: () => <BeneficiariesTab payees={payees} />,
    cards: ({ account }) => (
      <TabPage>
        <CardsTab holder={account.holder} sandbox={account.sandbox} />
      </TabPage>
    ),
    loans: () => (
      <TabPage>
        <Loans />
      </TabPage>
    ),
  };

  // Both bars stand outside `Loaded`, so the member can switch accounts, change tabs or leave even
  // while the account is loading or has failed.
  return (
    <View style={styles.page}>
      <TopBar switcher={switcher} />
      <View style={styles.tab}>
        <Loaded source={load}>{pages[tab]}</Loaded>
      </View>
      <BankBottomBar
        tab={tab}
        setTab={setTab}
        testCredit={testCredit}
        onAction={(action) => actions[action]()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: B.bg },
  tab: { flex: 1 },
});
