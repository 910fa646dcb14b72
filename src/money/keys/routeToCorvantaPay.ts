import { isOfflineWalletEnabled } from '@/config/buildSwitches';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import { getCachedWalletAddress } from './record/phoneWallet';

/** Opens the pay home, or the onboarding when that home is the device wallet's and the phone has none. */
export async function routeToCorvantaPay() {
  const hasHome = isOfflineWalletEnabled() || (await getCachedWalletAddress()) !== null;
  navigate(hasHome ? screens.corvantaPayHome : screens.walletOnboardingWelcome);
}
