/*
 * Lays out the account's overview from a single dashboard answer. Parts that the answer may lack,
 * such as the deposit, the securities and the fees, are left out when absent. The tab keeps no
 * state: masking and the way to the full list belong to the parent and come in as props.
 */
import type { ReactNode } from 'react';

import { AccountFeesCard } from '@/money/bank/account/AccountFeesCard';
import { DepositPanel } from '@/money/bank/account/DepositPanel';
import { SecuritiesCard } from '@/money/bank/account/SecuritiesCard';
import { TxRows } from '@/money/bank/account/TxList';
import { BankBlackCard } from '@/money/bank/cards/faces/BankBlackCard';
import type { BankDashboard } from '@/money/bank/client/BankAccount';
import { ContractSection } from '@/money/bank/consents/ContractSection';
import { Link } from '@/money/bank/consents/Link';
import { TrustFooter } from '@/money/bank/frame/TrustFooter';
import { SectionTitle } from '@/money/bank/kit/SectionTitle';
import { useT } from '@/money/bank/kit/useT';
import { DepositYieldCard } from '@/money/bank/yield/DepositYieldCard';

import { TabPage } from './TabPage';

/**
 * Both the number of rows shown and the threshold for the link to all of them. Five transactions
 * appear without the link; six give the first five and the link.
 */
const RECENT = 5;

interface Props {
  dashboard: BankDashboard;
  /**
   * Built by the parent and placed as it is, between the yield card and the fees.
   */
  vcvqHint: ReactNode;
  /** Amounts are masked. */
  hidden: boolean;
  /**
   * The card asks for the change and the parent makes it, so the same flag reaches the card and
   * the securities.
   */
  onToggleHidden: () => void;
  onShowAll: () => void;
}

export function OverviewTab({ dashboard, vcvqHint, hidden, onToggleHidden, onShowAll }: Props) {
  const t = useT();
  const { account, transactions, securities, fees } = dashboard;

  // The rows are cut from the front without sorting, so the transactions have to arrive with the
  // newest first to be the recent ones.
  return (
    <TabPage>
      <BankBlackCard account={account} hidden={hidden} onToggleHidden={onToggleHidden} />
      {account.deposit && <DepositPanel deposit={account.deposit} />}
      <SectionTitle
        right={
          transactions.length > RECENT && (
            <Link role="button" label={t('bqSeeAll')} icon="chevron-right" onPress={onShowAll} />
          )
        }
      >
        {t('bqRecent')}
      </SectionTitle>
      <TxRows rows={transactions.slice(0, RECENT)} />
      {securities && <SecuritiesCard sec={securities} hidden={hidden} />}
      <DepositYieldCard />
      {vcvqHint}
      {fees && <AccountFeesCard fees={fees} />}
      <ContractSection />
      <TrustFooter />
    </TabPage>
  );
}
