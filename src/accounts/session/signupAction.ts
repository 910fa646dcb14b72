import { isAddAccountMode } from '@/accounts/saved/addAccountMode';
import { Auth } from '@/core/api/Auth';
import type { AppThunk } from '@/core/store/AppThunk';
import { deleteLocalWallet } from '@/money/keys/deleteLocalWallet';
import { screens } from '@/navigation/screens';
import { crashReporter } from '@/platform/crashReporter';
import { storage } from '@/platform/storage';

import { handleError } from './handleError';
import { alertFailure } from './notices';
import { requestWithLoader } from './requestWithLoader';

const WALLET_KEY_PREFIXES = ['corvanta.wallet.', 'corvanta.onboarding.', 'corvanta.airdrop.'];

/** A new member must not find the wallet that an earlier account left on the phone. */
async function wipeWallet() {
  try {
    await deleteLocalWallet();
    const keys = (await storage.getAllKeys()).filter((key) =>
      WALLET_KEY_PREFIXES.some((prefix) => key.startsWith(prefix)),
    );
    if (keys.length > 0) await storage.multiRemove(keys);
    crashReporter.addBreadcrumb({
      category: 'auth',
      message: 'wallet cache wiped on signup',
      level: 'info',
      data: { keysWiped: keys.length },
    });
  } catch (error) {
    crashReporter.captureException(error, { tags: { phase: 'signup-wallet-wipe' } });
  }
}

/** Installs no session: the new member signs in afterwards. */
export function signupAction(registration: object, onDone?: () => void): AppThunk {
  return async (dispatch) => {
    const { body, failure } = await dispatch(
      requestWithLoader(screens.signup, () => Auth.register(registration)),
    );
    if (failure) return handleError(failure);
    if (!body.data) return alertFailure(body.message);

    if (!isAddAccountMode()) await wipeWallet();
    onDone?.();
  };
}
