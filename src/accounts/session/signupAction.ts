import { isAddAccountMode } from '@/accounts/saved/addAccountMode';
import { Auth } from '@/core/api/Auth';
import type { AppThunk } from '@/core/store/AppThunk';
import { screens } from '@/navigation/screens';

import { handleError } from './handleError';
import { alertFailure } from './notices';
import { requestWithLoader } from './requestWithLoader';

let wipeEarlierMember: () => Promise<void> = () => Promise.resolve();

/** Sets what takes an earlier member's secrets off the phone. Signing up awaits it. */
export function setSignupWipe(wipe: () => Promise<void>) {
  wipeEarlierMember = wipe;
}

/** Installs no session: the new member signs in afterwards. */
export function signupAction(registration: object, onDone?: () => void): AppThunk {
  return async (dispatch) => {
    const { body, failure } = await dispatch(
      requestWithLoader(screens.signup, () => Auth.register(registration)),
    );
    if (failure) return handleError(failure);
    if (!body.data) return alertFailure(body.message);

    if (!isAddAccountMode()) await wipeEarlierMember();
    onDone?.();
  };
}
