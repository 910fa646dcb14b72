import { useState } from 'react';

import { cryptoWord, isCryptoRewardsEnabled, isNetworkV3Enabled, sectionTag } from '@/config/buildSwitches';
import { readFailure } from '@/core/http/readFailure';
import { Working } from '@/money/keys/views/Working';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { ActivityList } from './ActivityList';
import { describeActivity, describeLedgerEntry } from './describeActivity';
import { useWalletActivity } from './useWalletActivity';

const TABS = [
  { value: 'onchain', label: 'ON-CHAIN' },
  { value: 'ledger', label: 'vCVQ LEDGER' },
] as const;

const EMPTY_LEDGER = {
  title: cryptoWord('No vCVQ activity yet', 'No activity yet'),
  subtitle: cryptoWord(
    'Completed tasks and network rewards will appear here.',
    'Your ledger activity will appear here.',
  ),
};

/** Its texts are the same in every language. */
export function WalletTxHistory() {
  const { entries, items, ledger, reloadPayouts } = useWalletActivity();
  const [tab, setTab] = useState<(typeof TABS)[number]['value']>('onchain');
  const hasTokens = isCryptoRewardsEnabled();
  const heading = { eyebrow: sectionTag('ACTIVITY'), title: 'WALLET ACTIVITY' };

  if (entries.status === 'loading' && !entries.refreshing) {
    return (
      <BrandScreen {...heading}>
        <Working text="Loading activity…" />
      </BrandScreen>
    );
  }

  return (
    <BrandScreen {...heading} scroll={false}>
      {isNetworkV3Enabled() && (
        <BrandSegmented
          options={hasTokens ? TABS : [TABS[0]]}
          value={tab}
          onChange={setTab}
          style={styles.tabs}
        />
      )}
      {tab === 'onchain' ? (
        <ActivityList
          key={tab}
          source={entries}
          items={items}
          describe={describeActivity}
          failureText={readFailure(entries.error).message}
          empty={{
            title: 'No activity yet',
            subtitle: hasTokens
              ? 'Your swaps, internal transfers, and rewards will show up here.'
              : 'Your wallet activity will show up here.',
          }}
          onRefresh={() => void reloadPayouts()}
        />
      ) : (
        <ActivityList
          key={tab}
          source={ledger}
          describe={describeLedgerEntry}
          failureText="Could not load vCVQ ledger."
          empty={EMPTY_LEDGER}
          onRefresh={() => void Promise.all([entries.refresh(), reloadPayouts()])}
        />
      )}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ tabs: { marginHorizontal: 16, marginVertical: 8 } });
