/*
 * Signs a member in from a tapped link. Both kinds of link share one flow: exchange the link for
 * sign-in data, ask about reactivation if needed, install the session, then track and tell the
 * outcome. Since several links can be under way at once, module-level counters decide whose answer
 * still counts. An attempt that was overtaken, abandoned or declined ends quietly, with neither a
 * toast nor an analytics event.
 */
import type { MagicLinkRefusal } from '@/accounts/magicLink/MagicLinkResult';
import { verifyMagicLink } from '@/accounts/magicLink/verifyMagicLink';
import { watchAdding } from '@/accounts/saved/addAccountMode';
import { completeZwipostLogin } from '@/accounts/zwipost/completeZwipostLogin';
import { track } from '@/config/analytics/track';
import { getPendingRefCode } from '@/core/referral/pendingRefCode';
import type { AppThunk } from '@/core/store/AppThunk';
import { hideLoader, showLoader } from '@/core/store/slices/loaderSlice';
import type { StringKey } from '@/i18n/mainStrings';
import { getStrings } from '@/i18n/useStrings';
import { screens } from '@/navigation/screens';
import { crashReporter } from '@/platform/crashReporter';
import { toast } from '@/ui/toast';

import { askToReactivate } from './askToReactivate';
import { installSession } from './installSession';
import type { LinkSignInResult } from './SignInData';

/**
 * False without a kind means that the attempt was dropped or declined and no failure was shown.
 * With a kind, the member has already been told by toast.
 */
type OnOutcome<Kind extends string> = (ok: boolean, kind?: Kind | 'unknown') => void;

interface LinkLogin<Kind extends string> {
  exchange: () => Promise<LinkSignInResult<Kind>>;
  successEvent: string;
  failureEvent: string;
  failureText: (kind: Kind | 'unknown') => StringKey;
}

/**
 * Both kinds of link count here, so they are ordered against each other as well.
 */
let linksTapped = 0;
/** Which of them has signed the member in. One tapped before it, with a slower answer, has no say any more. */
let signedInBy = 0;

function linkLogin<Kind extends string>(
  { exchange, successEvent, failureEvent, failureText }: LinkLogin<Kind>,
  onDone?: OnOutcome<Kind>,
): AppThunk {
  return async (dispatch) => {
    const tap = ++linksTapped;
    // Starts as a failure and is cleared only once a session is installed, so a throw or an
    // unusable token needs no assignment of its own.
    let failure: Kind | 'unknown' | undefined = 'unknown';
    // Must start before the exchange, to notice a member who gives up adding an account while it
    // runs.
    const hasGoneBack = watchAdding();
    dispatch(showLoader(screens.login));
    try {
      const result = await exchange();
      // With taps 1 and 2, if 2 signs in first then `signedInBy` is 2, and the late answer to tap
      // 1 stops here because 1 < 2. By then tap 2 has already called `hideLoader`.
      if (tap < signedInBy) return onDone?.(false);
      if (hasGoneBack()) {
        dispatch(hideLoader());
        return onDone?.(false);
      }
      if (result.ok) {
        const data = await askToReactivate(result.data);
        if (!data) {
          // A no to the reactivation question is a choice and not a failure, so it is not tracked.
          dispatch(hideLoader());
          return onDone?.(false);
        }
        if (await dispatch(installSession(data))) {
          failure = undefined;
          signedInBy = tap;
        }
      } else failure = result.error.kind;
    } catch (error) {
      crashReporter.captureException(error);
    }
    dispatch(hideLoader());

    if (failure) {
      track(failureEvent, { kind: failure });
      toast.show(getStrings()[failureText(failure)], toast.LONG);
      onDone?.(false, failure);
    } else {
      toast.show(getStrings().loginSuccess, toast.LONG);
      track(successEvent);
      onDone?.(true);
    }
  };
}

/**
 * `failureText` indexes this by kind, so the type check fails if a refusal kind has no text here.
 */
const MAGIC_LINK_TEXTS = {
  expired: 'magicLinkExpired',
  rate_limited: 'magicLinkRateLimited',
  suspended: 'userBlocked',
  unknown: 'magicLinkFailed',
} as const;

export function magicLinkVerifyAction(token: string, onDone?: OnOutcome<MagicLinkRefusal>): AppThunk {
  return linkLogin(
    {
      exchange: () => verifyMagicLink(token),
      successEvent: 'MAGIC_LINK_VERIFY_SUCCESS',
      failureEvent: 'MAGIC_LINK_VERIFY_FAILED',
      failureText: (kind) => MAGIC_LINK_TEXTS[kind],
    },
    onDone,
  );
}

export function zwipostLoginAction(
  code: string,
  state: string,
  onDone?: OnOutcome<'disabled' | 'state'>,
): AppThunk {
  return linkLogin(
    {
      exchange: async () =>
        completeZwipostLogin(code, state, { referCode: (await getPendingRefCode()) || undefined }),
      successEvent: 'ZWIPOST_LOGIN_SUCCESS',
      failureEvent: 'ZWIPOST_LOGIN_FAILED',
      // The kind makes no difference to the text here; it reaches only the tracking event and
      // `onDone`.
      failureText: () => 'zwipostLoginFailed',
    },
    onDone,
  );
}
