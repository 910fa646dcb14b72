/*
 * Shows a member's wallet on two tabs, moves and loans, of which only the selected one is mounted.
 * The moves tab loads the activity and the balances separately. The activity decides when the list
 * appears, and the balances fill the card in its header whenever they arrive. Both are loaded
 * again after a return to the screen, after a payment and on a pull to refresh.
 */
import { useState } from 'react';

import { useOnPayment } from '@/core/payment/useOnPayment';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { balanceStrings } from '@/money/balance/balanceStrings';
import { BlackCard } from '@/money/balance/cards/BlackCard';
import { Banking } from '@/money/balance/client/Banking';
import { WalletOffline } from '@/money/balance/client/WalletOffline';
import { holderOf } from '@/money/balance/holderOf';
import { useT } from '@/money/bank/kit/useT';
import { Loans } from '@/money/bank/loans/Loans';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { QuickAction } from '@/ui/buttons/QuickAction';
import { TabStrip } from '@/ui/list/TabStrip';
import { useRefreshControl } from '@/ui/list/useRefreshControl';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { Loaded } from '@/ui/states/Loaded';
import { SkeletonRows } from '@/ui/states/SkeletonRows';

import { MonthFigures } from './MonthFigures';
import { shareStatement } from './shareStatement';
import { TxList } from './TxList';

/**
 * Only a type, so it can stand beside the imported `View` component: `useState<View>` means this
 * one, `<View style>` the component.
 */
type View = 'activity' | 'loans';

export function BankingScreen() {
  const s = usePack(balanceStrings);
  const t = useT();
  const [view, setView] = useState<View>('activity');
  // `as const` keeps the keys as literals. Widened to `string`, they would no longer fit the
  // `View` type that `TabStrip` and `setView` work with.
  const tabs = [
    { key: 'activity', label: s.walletActivity },
    { key: 'loans', label: t('bkMyLoans') },
  ] as const;

  return (
    <BrandScreen title={s.walletActivity} scroll={false}>
      <TabStrip<View> tabs={tabs} selected={view} onSelect={setView} />
      {view === 'activity' ? (
        <Activity />
      ) : (
        <FormScrollView contentContainerStyle={styles.loans}>
          <Loans />
        </FormScrollView>
      )}
    </BrandScreen>
  );
}

/**
 * A component of its own, so its loads and listeners exist only while the tab is open.
 */
function Activity() {
  const strings = useStrings();
  const s = usePack(balanceStrings);
  const user = useCurrentUser();
  const activity = useLoad(['wallet-activity'], () => Banking.activity());
  // The list doesn't wait for this. Until there is data the card gets undefined for both amounts,
  // and a failed load leaves the moves readable.
  const balances = useLoad(['wallet-balances'], () => WalletOffline.balances());
  // Settles when both loads have. Reloading just one would let the card and the list tell of
  // different moments.
  const reload = () => Promise.all([activity.reload(), balances.reload()]);
  useOnReturn(useIsWatched(), reload);
  useOnPayment(reload);
  // The activity is passed whole, the balances only by their reload, so the control can't see
  // whether the balances are still loading.
  const refreshControl = useRefreshControl(activity, balances.reload);

  // The header is built inside this function because the statement and the month's figures need
  // the loaded moves. The card and the buttons therefore appear together with the list, not before
  // it. Sharing works on the same rows that the list shows, without another request.
  return (
    <Loaded source={activity} skeleton={<SkeletonRows style={styles.skeleton} />}>
      {(moves) => (
        <TxList
          list={moves}
          refreshControl={refreshControl}
          header={
            <View style={styles.header}>
              <BlackCard
                name={holderOf(user)}
                userId={user?.id}
                ravud={balances.data?.rAVUD}
                vcvq={balances.data?.vCVQ}
              />
              <View style={styles.actions}>
                <QuickAction
                  icon="plus"
                  label={s.walletTopUp}
                  onPress={() => navigate(screens.corvantaPayHome, { action: 'topup' })}
                />
                <QuickAction
                  icon="file-text"
                  label={s.walletStatement}
                  onPress={() => navigate(screens.walletStatement)}
                />
                <QuickAction
                  icon="share-2"
                  label={strings.share}
                  onPress={() => void shareStatement(moves, holderOf(user))}
                />
              </View>
              <MonthFigures moves={moves} />
            </View>
          }
        />
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  header: { gap: 16 },
  skeleton: { paddingHorizontal: 16 },
  loans: { padding: 16, paddingBottom: 48 },
  actions: { flexDirection: 'row' },
});
