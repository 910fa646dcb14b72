/*
 * The wallet's history screen, with on-chain movements and withdrawals in one tab and the token
 * ledger in the other. `useWalletActivity` loads three sources, and the screen decides which of
 * them is shown and what a refresh asks for. The first tab lists `items`, where payouts are joined
 * to the entries, but pages through `entries`; the second works on `ledger` alone. Coming back to
 * the screen catches up on all three, whichever tab is open.
 */
import { useState } from 'react';

import { cryptoWord, isCryptoRewardsEnabled, isNetworkV3Enabled, sectionTag } from '@/config/buildSwitches';
import { readFailure } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useOnReturn } from '@/lib/useOnReturn';
import { Working } from '@/money/keys/views/Working';
import { activityStrings } from '@/money/wallet/history/activityStrings';
import { MissingPayouts } from '@/money/wallet/withdraw/MissingPayouts';
import { useIsWatched } from '@/navigation/useIsWatched';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { ActivityList } from './ActivityList';
import { describeActivity, describeLedgerEntry } from './describeActivity';
import { useWalletActivity } from './useWalletActivity';

/**
 * The order matters: the first is the one tab that remains when crypto rewards are switched off.
 */
const TABS = ['onchain', 'ledger'] as const;

export function WalletTxHistory() {
  const { entries, items, ledger, payouts } = useWalletActivity();
  // Has to start on the first tab, because without the switch below nothing can change it.
  const [tab, setTab] = useState<(typeof TABS)[number]>('onchain');
  const strings = usePack(activityStrings);
  // Whoever got no answer is sent here to see whether it went through, and it may have since.
  useOnReturn(useIsWatched(), () => Promise.all([entries.catchUp(), ledger.catchUp(), payouts.reload()]));
  const hasTokens = isCryptoRewardsEnabled();
  // While payouts are loading or behind, the list may lack withdrawals, so it gets a notice in
  // place of a plain claim that there is no activity.
  const isMissing = payouts.status === 'loading' || payouts.isBehind;
  const heading = { eyebrow: sectionTag(strings.tag), title: strings.title };

  // Only a first load takes the whole screen. A refresh leaves the list mounted, and with it the
  // rows and the place scrolled to.
  if (entries.status === 'loading' && !entries.refreshing) {
    return (
      <BrandScreen {...heading}>
        <Working text={strings.loading} />
      </BrandScreen>
    );
  }

  // The screen does not scroll because the list does. Both tabs render an `ActivityList` in the
  // same place, so each has a key; without it React would carry the state of one list over to the
  // other. A refresh in either tab also asks for the sources that its own list does not cover.
  return (
    <BrandScreen {...heading} scroll={false}>
      {isNetworkV3Enabled() && (
        <BrandSegmented
          options={(hasTokens ? TABS : [TABS[0]]).map((value) => ({ value, label: strings[value] }))}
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
            title: strings.noActivity,
            subtitle: hasTokens ? strings.noActivityText : strings.noWalletActivityText,
          }}
          missing={isMissing ? <MissingPayouts load={payouts} style={styles.missing} /> : undefined}
          onRefresh={payouts.reload}
        />
      ) : (
        <ActivityList
          key={tab}
          source={ledger}
          describe={describeLedgerEntry}
          failureText={strings.ledgerFailed}
          empty={{
            title: cryptoWord('No vCVQ activity yet', strings.noActivity),
            subtitle: cryptoWord(
              'Completed tasks and network rewards will appear here.',
              strings.noLedgerText,
            ),
          }}
          onRefresh={() => Promise.all([entries.refresh(), payouts.reload()])}
        />
      )}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  tabs: { marginHorizontal: 16, marginVertical: 8 },
  missing: { marginHorizontal: 16, marginVertical: 8 },
});
