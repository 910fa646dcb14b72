/*
 * Lays out the wallet's home screen from a single call of `useWalletHome`, whose result is shared
 * out as props to the banners and cards. The same object serves the screen as `refresh`, and its
 * `reload` goes to the parts that link a found wallet or claim tokens, so that they can bring the
 * screen up to date. `refreshCount` is passed on to the state card and the portfolio.
 */
import { PixelRatio, useWindowDimensions } from 'react-native';

import { withProfileGate } from '@/accounts/profile/withProfileGate';
import { usePack } from '@/i18n/usePack';
import { CorvantaPayCard } from '@/money/wallet/cards/CorvantaPayCard';
import { VCvqStateCard } from '@/money/wallet/cards/VCvqStateCard';
import { WalletPortfolio } from '@/money/wallet/portfolio/WalletPortfolio';
import { NextStepWidget } from '@/rewards/ladder/NextStepWidget';
import { VcvqHeaderCounter } from '@/rewards/ladder/VcvqHeaderCounter';
import { StreakBadge } from '@/rewards/streak/StreakBadge';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Skeleton } from '@/ui/states/Skeleton';

import { AddressCard } from './AddressCard';
import { BackupBanner } from './BackupBanner';
import { FoundWalletBanner } from './FoundWalletBanner';
import { ManageWallet } from './ManageWallet';
import { MismatchBanner } from './MismatchBanner';
import { NoWalletCard } from './NoWalletCard';
import { payHomeStrings } from './payHomeStrings';
import { useWalletHome } from './useWalletHome';

/** For letters of the usual size. Below it, the badges leave the title no room side by side. */
const NARROW = 360;

function PayHome() {
  const strings = usePack(payHomeStrings);
  const home = useWalletHome();
  // Dividing by the font scale makes large letters count as a narrower screen: a width of 390 at
  // scale 1.2 gives 325, which is under 360, so the badges stack; at scale 1 it stays 390 and they
  // sit side by side.
  const isNarrow = useWindowDimensions().width / PixelRatio.getFontScale() < NARROW;
  const { address, boundAddress, foundAddress, hasKey, mismatch, backup, refreshCount } = home;

  // While `foundAddress` is set, `NoWalletCard` and `BackupBanner` stay away, so the screen
  // neither offers a first wallet nor judges a backup before the member has said whose the found
  // one is.
  return (
    <BrandScreen
      title={strings.title}
      right={
        <View style={[styles.badges, isNarrow && styles.stacked]}>
          <StreakBadge />
          <VcvqHeaderCounter listenFocus />
        </View>
      }
      refresh={home}
      contentStyle={styles.content}
    >
      {/* Binding the old address again would undo the notice that an unfinished migration has given. */}
      {mismatch && backup && !backup.isMigrating && <MismatchBanner mismatch={mismatch} />}
      {foundAddress && (
        <FoundWalletBanner address={foundAddress} boundAddress={boundAddress} onLinked={home.reload} />
      )}
      <CorvantaPayCard />
      {home.isLoading ? (
        <Skeleton style={styles.skeleton} />
      ) : address ? (
        <AddressCard address={address} balance={home.balance} />
      ) : (
        !foundAddress && <NoWalletCard />
      )}
      {!foundAddress && <BackupBanner hasKey={hasKey} boundAddress={boundAddress} backup={backup} />}
      <NextStepWidget />
      <VCvqStateCard refreshCount={refreshCount} />
      <WalletPortfolio embedded refreshCount={refreshCount} />
      {address && backup && (
        <ManageWallet
          address={address}
          hasKey={hasKey}
          hasPhrase={backup.hasPhrase}
          hasKeptPhrase={backup.hasKeptPhrase}
          onClaimed={home.reload}
        />
      )}
    </BrandScreen>
  );
}

export const CorvantaPayHome = withProfileGate(PayHome);

/**
 * The skeleton's fixed height holds a place for the address card, so the parts below are not
 * pushed down from nothing when loading ends.
 */
const styles = StyleSheet.create({
  badges: { flexDirection: 'row', gap: 4 },
  stacked: { flexDirection: 'column', alignItems: 'flex-end', gap: 0 },
  content: { gap: 12 },
  skeleton: { height: 168, borderRadius: 16 },
});
