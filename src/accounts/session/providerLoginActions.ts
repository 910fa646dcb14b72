/*
 * Signs in with Apple or Google through one shared flow. The provider's request runs under the
 * login loader, its answer is read, a deactivated account gets its question, and only then is the
 * session installed. Known refusals are told by toast, other failures by an alert worded by the
 * provider's own `describe` function. A no to the question ends the flow without a message.
 */
import { Auth } from '@/core/api/Auth';
import type { Failure } from '@/core/http/readFailure';
import { plainWords } from '@/core/sending/plainWords';
import type { AppThunk } from '@/core/store/AppThunk';
import { getStrings } from '@/i18n/useStrings';
import { screens } from '@/navigation/screens';

import { askToReactivate, type ReactivationQuestion } from './askToReactivate';
import { handleError, isKnownError } from './handleError';
import { installSession } from './installSession';
import { alertFailure, welcome } from './notices';
import { requestWithLoader } from './requestWithLoader';
import { readSignInData } from './SignInData';

export interface ProviderSteps {
  /** For a deactivated account. */
  question?: ReactivationQuestion;
  /** With the status that the account had before: "removed" for one that has just come back. */
  onDone?: (status: string | undefined) => void;
}

export interface AppleLoginRequest {
  /** Apple's identity token. */
  token: string;
  isApp: true;
  fcmToken?: string;
  referCode?: string;
}

export interface GoogleLoginRequest {
  /** The server auth code of the Google sign-in. */
  googleToken: string;
  fcmToken: string;
  email: string;
  referCode?: string;
}

/**
 * `describe` is also called without a failure, for an answer that came but cannot be used, and
 * must then give its general text.
 */
function providerLogin(
  request: () => Promise<unknown>,
  describe: (failure?: Failure) => unknown,
  { question, onDone }: ProviderSteps,
  provider?: 'apple',
): AppThunk {
  return async (dispatch) => {
    const { body, failure } = await dispatch(requestWithLoader(screens.login, request));
    // Known codes go first, so `describe` sees only those that `handleError` has no text for.
    if (failure && isKnownError(failure)) return handleError(failure);
    if (failure) return alertFailure(describe(failure));
    if (!body.data) return alertFailure(body.message);

    const { token, user } = readSignInData(body.data);
    if (!user) return alertFailure(describe());
    // Without a `question`, `askToReactivate` uses its own alert over the login screen.
    const data = await askToReactivate({ token, user }, question);
    if (!data) return;
    if (!(await dispatch(installSession(data, provider)))) return alertFailure(describe());
    // For a reactivated account, `data.user` has its status cleared while `user` still says
    // "removed". `welcome` needs the first, or it would stay silent; `onDone` reports the second.
    welcome(data.user ?? user, body.message);
    onDone?.(user.status);
  };
}

function describeGoogleFailure(failure?: Failure) {
  const error = failure?.body.error;
  // This code is not in the table of `handleError`, so it arrives here and gets the text for a
  // suspended account.
  if (error === 'USER_DISABLED') return getStrings().userBlocked;
  return plainWords(error, getStrings().entryGoogleFailed);
}

/**
 * The last argument tells `installSession` to keep the provider keys, which an Apple sign-in has
 * just written. For Google they are removed when the member changes.
 */
export function appleLoginAction(request: AppleLoginRequest, steps: ProviderSteps = {}): AppThunk {
  return providerLogin(
    () => Auth.createUserApple(request),
    (failure) => plainWords(failure?.serverMessage, getStrings().loginFailed),
    steps,
    'apple',
  );
}

export function googleLoginAction(request: GoogleLoginRequest, steps: ProviderSteps = {}): AppThunk {
  return providerLogin(() => Auth.googlelogin(request), describeGoogleFailure, steps);
}
