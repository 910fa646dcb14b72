/*
 * Introduces the wallet and sends the member to the point where their set-up should go on. The
 * address cached on the phone decides what is displayed: with one, the button says continue and
 * the address appears below the points. The destination is worked out only on pressing, from the
 * phone's record and the account together, so it does not rest on what the page loaded earlier.
 */
import { useNavigation } from '@react-navigation/native';

import { cryptoWord } from '@/config/buildSwitches';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { openPayHome } from '@/money/keys/openPayHome';
import { getCachedWalletAddress } from '@/money/keys/record/phoneWallet';
import { AddressBox } from '@/money/keys/views/AddressBox';
import { HeroMark } from '@/money/keys/views/HeroMark';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { findSetupEntry } from './findSetupEntry';
import { onboardingStrings } from './onboardingStrings';

/**
 * Built once when the module loads, not on each render. The texts also serve as React keys, so no
 * two may be equal.
 */
const POINTS = [
  cryptoWord('Claim your free vCVQ', 'Set up your secure self-custody wallet'),
  'Self-custody — the private key never leaves your device',
  'On Polygon, a fast and low-cost network',
];

export function WalletOnboardingWelcome() {
  const common = useStrings();
  const strings = usePack(onboardingStrings);
  const navigation = useNavigation();
  const user = useCurrentUser();
  // Used for display only. Until it has loaded, the page looks as it does for a member without a
  // wallet.
  const { data: address } = useLoad(['wallet-address'], getCachedWalletAddress);

  // For a member with no address on the phone, none on the account and no wallet ever created,
  // this gives 'none' and a full set-up. A cached address gives 'D' if the account has one too,
  // otherwise 'C'.
  const begin = useSubmit(async () => {
    const resumeFrom = await findSetupEntry(Boolean(user?.smartAccountAddress));
    // 'none' is a non-empty string and passes this test; only null goes to the pay home. Replacing
    // the page keeps Back from returning to it during the set-up.
    if (resumeFrom) replace(screens.walletOnboardingProgress, { resumeFrom });
    else openPayHome();
  });

  return (
    <WalletPage
      back={navigation.canGoBack() && <BackChevron />}
      hero={
        <HeroMark>
          <Icon name="shield" size={48} color={P.redText} />
        </HeroMark>
      }
      title={strings.obFirstWallet}
      titleSize={32}
      lead="Create a secure wallet in seconds. The private key stays on your device only, protected by biometrics."
      footer={
        <BrandPrimaryButton title={address ? common.continue : 'Create your wallet'} onPress={begin.submit} />
      }
    >
      <Card style={styles.points}>
        {POINTS.map((point) => (
          <View key={point} style={styles.point}>
            <Typography variant="strong" color="redText">
              —
            </Typography>
            <Typography style={styles.pointText}>{point}</Typography>
          </View>
        ))}
      </Card>
      {address && <AddressBox label={strings.obWalletAddress} address={address} />}
    </WalletPage>
  );
}

const styles = StyleSheet.create({
  points: { gap: 12 },
  point: { flexDirection: 'row', gap: 12 },
  pointText: { flex: 1 },
});
