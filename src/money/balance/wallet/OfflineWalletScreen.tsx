/*
 * Wallet screen that loads everything through useWallet and shows it in two stages. The first
 * group holds the balance details, open pay-ins and links; the second waits until the first
 * reports that it has settled. The sheets for topping up, paying with bitcoin and sending are
 * opened from here and hand back reload where they may have changed the balances. A route
 * parameter can open the top-up sheet or move the packs up.
 */
import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { balanceStrings } from '@/money/balance/balanceStrings';
import { BlackCard } from '@/money/balance/cards/BlackCard';
import { EarnVcvqCard } from '@/money/balance/cards/EarnVcvqCard';
import { LegacyMigrationCard } from '@/money/balance/cards/LegacyMigrationCard';
import { ShareholderCard } from '@/money/balance/cards/ShareholderCard';
import { holderOf } from '@/money/balance/holderOf';
import { PackList } from '@/money/balance/packs/PackList';
import { PendingPayIn } from '@/money/balance/topUp/PendingPayIn';
import { TopUpSheet } from '@/money/balance/topUp/TopUpSheet';
import { TransferSheet } from '@/money/balance/transfer/TransferSheet';
import { BtcPositionRow } from '@/money/payments/bitcoin/position/BtcPositionRow';
import { BtcTopUpSheet } from '@/money/payments/bitcoin/topUp/BtcTopUpSheet';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { TextButton } from '@/ui/buttons/TextButton';
import { InTurn } from '@/ui/layout/InTurn';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Notice } from '@/ui/states/Notice';
import { SkeletonRows } from '@/ui/states/SkeletonRows';

import { BalanceDetails } from './BalanceDetails';
import { RecentActivity } from './RecentActivity';
import { useWallet } from './useWallet';
import { WalletActions } from './WalletActions';
import { WalletLinks } from './WalletLinks';

export function OfflineWalletScreen() {
  const strings = useStrings();
  const s = usePack(balanceStrings);
  const navigation = useNavigation();
  const user = useCurrentUser();
  const { action } = useRouteParams(screens.corvantaPayHome);
  const wallet = useWallet(useIsWatched());
  // The top-up sheet leads to the bitcoin one through closeThen, which is given the opening of the
  // second so that they follow each other.
  const topUp = useSheet();
  const bitcoin = useSheet();
  const transfer = useSheet();
  // Balances can be missing after loading has ended. A notice with a retry then takes the place of
  // the details, and the transfer sheet gets undefined, which it treats as unknown and not as
  // zero.
  const { balances, reload } = wallet;
  // Set by the first InTurn and read by the second, so that late rows above do not push down cards
  // that are already showing.
  const [areBlocksSettled, setBlocksSettled] = useState(false);

  // As an effect event it sees the current sheet and navigation without being a dependency, so the
  // effect below runs for a change of action alone.
  const openTopUp = useEffectEvent(() => {
    topUp.open();
    // Spent, so that the next request for a top-up opens the sheet again.
    navigation.dispatch(CommonActions.setParams({ action: undefined }));
  });
  // Clearing the parameter runs this once more with undefined, which does nothing. Without the
  // clearing, a second "topup" would equal the first and the effect would not run.
  useEffect(() => {
    if (action === 'topup') openTopUp();
  }, [action]);

  // One element for two possible places, whose conditions exclude each other, so the list never
  // shows twice.
  const packs = <PackList packages={wallet.packages} onTopUp={topUp.open} />;
  // With "packages" the list moves into the first group, above the balance details. Unlike "topup"
  // this value is not cleared here, so the list does not jump while the member looks at it.
  const cameForPacks = action === 'packages';

  // The sheets stand outside the loading branch and both groups. They stay mounted when skeletons
  // replace the rows, and so keep their state, such as the token chosen for a transfer.
  return (
    <BrandScreen title={s.walletTitle} refresh={wallet}>
      <View style={styles.blocks}>
        <BlackCard name={holderOf(user)} userId={user?.id} ravud={balances?.rAVUD} vcvq={balances?.vCVQ} />
        <WalletActions onTopUp={topUp.open} onSend={transfer.open} />
        {wallet.loading ? (
          <SkeletonRows count={4} />
        ) : (
          <InTurn skeleton={<SkeletonRows count={4} />} onSettled={setBlocksSettled}>
            {!balances && (
              <Notice tone="warning" message={s.walletBalancesFailed}>
                <TextButton title={strings.retry} onPress={wallet.refresh} />
              </Notice>
            )}
            <>
              {wallet.intents.map((intent) => (
                <PendingPayIn key={intent.id} intent={intent} onChanged={reload} />
              ))}
            </>
            {cameForPacks && packs}
            {balances && <BalanceDetails balances={balances} vesting={wallet.vesting} />}
            <BtcPositionRow refreshKey={balances} />
            <WalletLinks giftCards={wallet.giftCards} />
          </InTurn>
        )}
      </View>
      <InTurn mayShow={areBlocksSettled}>
        {!cameForPacks && packs}
        {wallet.transfers && <RecentActivity moves={wallet.transfers} />}
        <EarnVcvqCard summary={wallet.summary} />
        <ShareholderCard />
        <LegacyMigrationCard />
      </InTurn>

      <TopUpSheet
        {...topUp.props}
        cfg={wallet.cfg}
        onCreated={reload}
        onBitcoin={() => topUp.closeThen(bitcoin.open)}
      />
      <BtcTopUpSheet {...bitcoin.props} onInvoiceLeft={reload} />
      <TransferSheet {...transfer.props} balances={balances} moves={wallet.transfers} />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 12 },
});
