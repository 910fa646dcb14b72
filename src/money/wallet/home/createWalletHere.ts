import { shortenAddress } from '@/core/format/walletAddresses';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';

import { ownerStrings } from './ownerStrings';

/** Opens the set-up. Its wallet takes the place of the one at `boundAddress`, which the member is asked about first. */
export async function createWalletHere(boundAddress: string | null): Promise<void> {
  const strings = getPack(ownerStrings);
  const isAgreed =
    !boundAddress ||
    (await confirmAlert({
      title: strings.createHere,
      message: fill(strings.replaceBody, { address: shortenAddress(boundAddress) }),
      confirmText: getStrings().continue,
      cancelText: getStrings().cancel,
    }));
  if (isAgreed)
    navigate(screens.walletOnboardingProgress, { resumeFrom: 'none', replaces: boundAddress ?? undefined });
}
