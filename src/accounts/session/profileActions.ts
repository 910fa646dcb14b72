/*
 * Fetches the member's profile and saves changes to it, keeping the store and the stored user in
 * step. A save first reads the current profile, lays the changes over it and sends the whole set,
 * then checks whether a lost answer hid a success. Both thunks note the account before their
 * request and drop the result if it has changed by the end. Fields that were changed locally in
 * the meantime go through `keepNewer` before anything is stored.
 */
import { pick } from 'es-toolkit';

import { App } from '@/core/api/App';
import { type Failure, isRefusal } from '@/core/http/readFailure';
import { withRenewal } from '@/core/session/silentRefresh';
import { setUser } from '@/core/storage/storedUser';
import type { AppThunk } from '@/core/store/AppThunk';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { updateUser } from '@/core/store/slices/appActions';
import { updateFennikProfile } from '@/core/store/slices/fennikUserActions';
import { keepNewerFields } from '@/core/user/keepNewerFields';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { readUser, type User } from '@/core/user/User';
import { watchAccount } from '@/lib/accountChange';
import { readRecord, unwrapData } from '@/lib/read';
import { readNewest } from '@/lib/readNewest';
import { screens } from '@/navigation/screens';

import { handleError } from './handleError';
import { alertFailure, reportFailure } from './notices';
import { requestWithLoader } from './requestWithLoader';

/**
 * This list drives the type, the reading, the sending and the comparing, so a field added here
 * goes out with every save.
 */
const PROFILE_FIELDS = [
  'email',
  'brief',
  'lastName',
  'username',
  'firstName',
  'contactEmail',
  'website',
] as const;

/**
 * An undefined field means "not changed", while an empty string is a change that clears the field.
 */
export type ProfileChanges = Pick<User, (typeof PROFILE_FIELDS)[number]>;

function readProfile(value: unknown): ProfileChanges | undefined {
  const user = readUser(value);
  // Every listed field gets a key, with undefined where the user has no value.
  return user && Object.fromEntries(PROFILE_FIELDS.map((field) => [field, user[field]]));
}

/** The service takes all fields, so those that were not changed go as they are by now. */
async function wholeProfile(changes: ProfileChanges) {
  const known = getCurrentUser();
  const read = readNewest(known ? pick(known, PROFILE_FIELDS) : undefined, readProfile);
  const newest = read(readRecord(unwrapData(await App.user())).user);
  // Stops before the update is sent. The blank fallback below would otherwise overwrite what the
  // server holds for fields that could not be read.
  if (!newest) throw new Error('profile: unreadable');
  // With `{ brief: 'New here' }` and a known username "ava", this sends both, and an empty string
  // for a website that nobody has set. `??` lets an empty change through, so a field can be
  // cleared.
  return Object.fromEntries(
    PROFILE_FIELDS.map((field) => [field, changes[field] ?? newest[field]?.trim() ?? '']),
  );
}

/** Answers the profile. When only the answer was lost, the server has the changes by now. */
async function saveProfile(changes: ProfileChanges) {
  try {
    return await App.userUpdate(await wholeProfile(changes));
  } catch (error) {
    // A refusal is a definite no, so only other errors are looked into. If this read fails as
    // well, the first error is the one thrown.
    const answer = isRefusal(error) ? undefined : await App.user().catch(() => undefined);
    const saved = readProfile(readRecord(unwrapData(answer)).user);
    // An unchanged field holds by definition, and a field cleared to an empty string matches one
    // that the server leaves out.
    const holds = (field: keyof ProfileChanges) =>
      changes[field] === undefined || changes[field] === (saved?.[field] ?? '');
    // This is the answer to the read and not to the update; `updateProfile` finds the user under
    // `data.user` in either.
    if (saved && PROFILE_FIELDS.every(holds)) return answer;
    throw error;
  }
}

// An answer that lands after a sign-out is dropped: storing it would bring the member back.

export function getUserAction(onDone?: () => void): AppThunk {
  return async (dispatch) => {
    // Both watches start before the request, so that they cover what happens while it runs.
    const isSameMember = watchAccount();
    const keepNewer = keepNewerFields();
    const { body, failure } = await dispatch(requestWithLoader(screens.profile, () => App.user()));
    if (!isSameMember()) return;
    if (failure) return reportFailure(failure);

    const sent = readUser(readRecord(body.data).user);
    if (!sent) return alertFailure(body.message);
    const user = keepNewer(sent);
    void setUser(user);
    dispatch(updateUser(user));
    onDone?.();
  };
}

/** Tells the member of a failure, and answers it. */
export function updateProfile(changes: ProfileChanges): AppThunk<Promise<Failure | undefined>> {
  return async (dispatch) => {
    const isSameMember = watchAccount();
    const keepNewer = keepNewerFields(PROFILE_FIELDS);
    const { body, failure } = await dispatch(
      requestWithLoader(screens.editProfile, () => withRenewal(() => saveProfile(changes))),
    );
    if (!isSameMember()) return undefined;
    if (failure) {
      handleError(failure);
      return failure;
    }

    const saved = readUser(readRecord(body.data).user);
    if (!saved) {
      alertFailure(body.message);
      // The member has been alerted by now; the failure is returned so that the caller does not
      // take the save for done.
      return { kind: 'unreadable', message: '', body };
    }
    const user = keepNewer(saved);
    dispatch(updateFennikProfile(user));
    // Awaited, so the caller goes on only once the merge has ended.
    await mergeIntoUser(user.id, user);
    return undefined;
  };
}
