/*
 * Signs in with e-mail and password, and requests a password reset. Both run their request under
 * the login screen's loader and get back either a body or a failure. A login has to pass three
 * steps before `onDone` runs: no failure, a user with a confirmed address, and a token that
 * `installSession` accepts.
 */
import { track } from '@/config/analytics/track';
import { Auth } from '@/core/api/Auth';
import { CodedError } from '@/core/http/CodedError';
import type { AppThunk } from '@/core/store/AppThunk';
import type { User } from '@/core/user/User';
import { getStrings } from '@/i18n/useStrings';
import { readText } from '@/lib/read';
import { screens } from '@/navigation/screens';
import { outcomeText } from '@/ui/screen/outcomeText';

import { handleError } from './handleError';
import { installSession } from './installSession';
import { alertFailure, reportFailure, welcome } from './notices';
import { requestWithLoader } from './requestWithLoader';
import { readSignInData } from './SignInData';

// The dashboards know the event by this spelling.
const SIGN_IN_FAILED = 'SIGIN_FAILED_WITH_EMAIL_AND_PASSWORD';

/** Nothing happens for a member whose e-mail address is not confirmed. */
export function loginAction(
  credentials: { email: string; password: string },
  onDone?: (user: User) => void,
): AppThunk {
  return async (dispatch) => {
    const { email } = credentials;
    // This does not resolve for a member who has gone back from adding an account meanwhile, so
    // nothing below runs then.
    const { body, failure } = await dispatch(requestWithLoader(screens.login, () => Auth.login(credentials)));
    if (failure) {
      track(SIGN_IN_FAILED, { email, error: readText(failure.body.error) ?? failure.message });
      return handleError(failure);
    }

    const data = readSignInData(body.data);
    if (data.user && !data.user.emailVerifiedAt) return;
    // An answer without a user, or with an unusable token such as "null", falls through to the
    // alert below even though the request succeeded.
    if (data.user && (await dispatch(installSession(data)))) {
      welcome(data.user, body.message);
      return onDone?.(data.user);
    }

    const error = readText(body.error) ?? getStrings().loginFailed;
    track(SIGN_IN_FAILED, { email, error });
    alertFailure(error);
  };
}

export function forgotPassword({ email }: { email: string }, onDone?: () => void): AppThunk {
  return async (dispatch) => {
    const { failure } = await dispatch(
      requestWithLoader(screens.login, () => Auth.forgotPassword({ email })),
    );
    if (!failure) return onDone?.();
    const { accountMightBeBanned } = getStrings();
    // This fallback is used only when the failure has neither a known code nor a readable server
    // message. For a lost answer it says that the request may have gone through, because the
    // server could have acted on it.
    reportFailure(failure, outcomeText(new CodedError(failure.message, failure), accountMightBeBanned));
  };
}
