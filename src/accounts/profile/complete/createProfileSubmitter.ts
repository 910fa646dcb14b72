/*
 * Saves a member's name and username and brings the stored member up to date. A submit needs an
 * e-mail address first; then it sends the update, reads the member again, merges both answers into
 * the stored user and dispatches the result. A failed save ends in a toast and null, with an alert
 * on top when failures pile up. The attempt count lives in the closure, so a screen has to keep
 * one submitter for its whole life, as useCompleteProfile does through useState.
 */
import { fetchOwnUser, findEmail } from '@/accounts/profile/findEmail';
import { isProfileComplete, usernameKind } from '@/accounts/profile/isProfileComplete';
import { leaveProfileBreadcrumb } from '@/accounts/profile/leaveProfileBreadcrumb';
import { readFailure } from '@/core/http/readFailure';
import { getPendingRefCode } from '@/core/referral/pendingRefCode';
import { answerOr } from '@/core/sending/answerOr';
import { updateFennikProfile } from '@/core/store/slices/fennikUserActions';
import { store } from '@/core/store/store';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import type { User } from '@/core/user/User';
import { getPack } from '@/i18n/usePack';
import { showAlert } from '@/platform/alert';
import { crashReporter } from '@/platform/crashReporter';
import { toast } from '@/ui/toast';

import { completeProfileStrings } from './completeProfileStrings';
import { type ProfileUpdate, submitFailureText, toProfileUpdate } from './profileForm';
import { updateProfileFetch } from './updateProfileFetch';

const TROUBLE_ATTEMPTS = 3;
/**
 * Measured from the start of the first attempt, not between attempts: a third failure 50 seconds
 * after it raises the alert, one after 70 seconds gets the toast alone.
 */
const TROUBLE_WINDOW_MS = 60_000;

/** Saved all the same, although its answer was lost: the member is known by the new name already. */
async function findSaved({ username, firstName, lastName }: ProfileUpdate) {
  const user = await fetchOwnUser();
  // toProfileUpdate sends '' for a missing last name, so a stored undefined has to count as equal,
  // or a one-word name would not be recognised as saved.
  const isSaved =
    user?.username === username && user.firstName === firstName && (user.lastName ?? '') === lastName;
  return isSaved ? { user } : undefined;
}

async function save(userId: string, body: ProfileUpdate, attempt: number) {
  const hasRefCode = Boolean(await getPendingRefCode());
  leaveProfileBreadcrumb('CompleteYourProfile submit attempt', {
    attempt,
    hasRefCode,
    username: body.username,
    hasFirstName: Boolean(body.firstName),
  });

  const { user: updated } = await answerOr(updateProfileFetch(body), () => findSaved(body));
  // The update has gone through by now, so a failed re-read is reported and does not fail the
  // submit. Its undefined spreads to nothing below, which leaves the answer of the update to stand
  // alone.
  const fresh = await fetchOwnUser().catch((error: unknown) => {
    crashReporter.captureMessage('CompleteYourProfile post-submit GET /user/me FAILED', {
      level: 'warning',
      extra: { message: readFailure(error).message },
    });
    return undefined;
  });
  const user = await mergeIntoUser(userId, { ...updated, ...fresh });
  if (!user) return null;

  store.dispatch(updateFennikProfile(user));
  leaveProfileBreadcrumb('CompleteYourProfile submit OK', {
    attempt,
    profileComplete: isProfileComplete(user),
    hasAvatarFileKey: Boolean(user.avatarFileKey),
    usernameKind: usernameKind(user),
  });
  return user;
}

/** The submitter counts the attempts of one screen. It answers the saved member, or null after telling why not. */
export function createProfileSubmitter() {
  let attempt = 0;
  let firstAttemptAt: number | undefined;

  return async function submitProfile(user: User, fullName: string, username: string): Promise<User | null> {
    const strings = getPack(completeProfileStrings);
    const email = await findEmail(user);
    if (!email) {
      crashReporter.captureMessage('CompleteYourProfile submit blocked: empty email after re-hydrate', {
        level: 'error',
      });
      toast.show(strings.entrySessionExpired, toast.LONG);
      return null;
    }

    // Counted after the e-mail check, so a submit blocked there neither uses up an attempt nor
    // starts the window.
    attempt += 1;
    firstAttemptAt ??= Date.now();
    try {
      // The await keeps a rejection of save inside this try; returned bare, it would pass the
      // catch by and reach the caller without a toast.
      return await save(user.id, toProfileUpdate(fullName, username, email), attempt);
    } catch (error) {
      const { message } = readFailure(error);
      crashReporter.captureException(error, {
        tags: { feature: 'complete_your_profile.submit' },
        extra: { attempt, message },
      });
      toast.show(submitFailureText(message), toast.LONG);
      if (attempt >= TROUBLE_ATTEMPTS && Date.now() - firstAttemptAt <= TROUBLE_WINDOW_MS)
        showAlert({ title: strings.entryHavingTrouble, message: strings.entryRetrySoon });
      return null;
    }
  };
}
