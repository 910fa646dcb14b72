/*
 * Holds the state of the profile editor: what was typed, the problems per field, and saving. What
 * the member typed lies over the stored user to give the draft, which is trimmed and checked, and
 * then sent as the fields that differ from the profile as it was opened. Problems stop a save
 * before any request and are shown at their fields. A finished save leaves the screen, while a
 * finished photo leaves it through `leaveWhenDone` under stricter conditions.
 */
import { mapValues, omit } from 'es-toolkit';
import { useState } from 'react';

import { findEmail } from '@/accounts/profile/findEmail';
import { hasCustomUsername } from '@/accounts/profile/hasCustomUsername';
import { type ProfileChanges, updateProfile } from '@/accounts/session/profileActions';
import { updateDisplaynameUserFirebase } from '@/chat/documents/chatProfiles';
import { CodedError } from '@/core/http/CodedError';
import { useUnheard } from '@/core/sending/useUnheard';
import { quietly } from '@/core/storage/quietStorage';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { changedFields } from '@/lib/ownChanges';
import { useNewest } from '@/lib/useNewest';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { goBack, navigate } from '@/navigation/navigate';
import { enterApp, hasHomeBelow } from '@/navigation/resets';
import { screens } from '@/navigation/screens';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { toast } from '@/ui/toast';

import { editProfileStrings } from './editProfileStrings';
import {
  checkProfile,
  draftOf,
  hasChanges,
  type ProfileDraft,
  type ProfileErrors,
  type ProfileField,
  trimDraft,
} from './profileDraft';

/**
 * One key for the typed texts, the unheard save and the submission, so that all three mean the
 * same form.
 */
const WHAT = ['profile'];

function leave() {
  const user = getCurrentUser();
  // With no home beneath there is nothing to go back to, so the app is entered afresh.
  if (!hasHomeBelow()) return enterApp();
  // Going back first takes the editor off the stack, so the way back from the profile does not
  // lead into it again.
  goBack();
  if (user) navigate(screens.profileHubView, { userId: user.id });
}

export function useEditProfile() {
  const strings = usePack(editProfileStrings);
  const user = useCurrentUser();
  const dispatch = useAppDispatch();
  // Only what the member typed: the own profile may still be on its way when the editor opens.
  const [typed, setTyped] = useTyped<Partial<ProfileDraft>>(WHAT, {}, '', draftOf(user));
  // With a stored username `ava` and `{ username: 'eve' }` typed, the draft has `eve`, and the
  // untouched fields go on following the stored user. A field that was emptied stays an empty
  // text.
  const draft = { ...draftOf(user), ...typed };
  // `leaveWhenDone` may be called from an older render, where `draft` would lack what was typed
  // since.
  const newest = useNewest(draft);
  // Trimmed like the draft that is saved, so spaces at the ends do not count as a change.
  const unheard = useUnheard(WHAT, trimDraft(draftOf(user)));
  const [errors, setErrors] = useState<ProfileErrors>({});
  const fields = useFieldProblems(mapValues(errors, (error) => error && strings[error]));

  async function save(changes: ProfileChanges) {
    // Without changes nothing is sent, and the save counts as done.
    const failure = Object.keys(changes).length > 0 ? await dispatch(updateProfile(changes)) : undefined;
    // The dispatch answers a failure instead of throwing it. It has to be thrown here, or the save
    // would go on as if it had succeeded.
    if (failure) throw new CodedError(failure.message, failure);
  }

  const saving = useSubmit(
    async () => {
      // The address cannot be typed in here, so a member who lacks it would be held on this screen.
      const email = draft.email || (user && (await findEmail(user))) || '';
      const profile = trimDraft({ ...draft, email });
      const found = checkProfile(profile);
      // Judged on the user as the save would leave it. A problem that `checkProfile` already found
      // with the username is kept, not replaced by this one.
      if (!found.username && !hasCustomUsername(user && { ...user, ...profile }))
        found.username = 'epChooseUsername';
      // Set even when nothing was found, which clears the problems of the last try.
      setErrors(found);
      fields.check();
      if (!user || Object.keys(found).length > 0) return false;

      // If the profile opened with `Ava` and `ava`, and only the first name is now `Eve`, the
      // changes are `{ firstName: 'Eve' }`. The address was filled in for the check and is not
      // sent.
      const changes = omit(changedFields(unheard.opened, profile), ['email']);
      await unheard.hear(profile, save(changes));
      // Runs after the server took the new name. It is not awaited, so the chat does not hold up
      // the member.
      if (changes.username)
        void quietly('renaming the chat profile', () =>
          updateDisplaynameUserFirebase(user.id, profile.username),
        );
      toast.show(strings.epSaved);
      return true;
    },
    { what: WHAT, onDone: leave },
  );

  /**
   * For a photo, which may arrive when the member is elsewhere. Stays while leaving would lose typed texts, or the username
   * gate would lead straight back.
   */
  function leaveWhenDone() {
    // Read from the store at this moment, since the user of the render may date from before the
    // photo was stored.
    const saved = getCurrentUser();
    const isDone = saved && hasCustomUsername(saved) && !hasChanges(newest(), saved);
    if (isDone && saving.form.isShown()) leave();
  }

  function fieldOf(field: ProfileField) {
    return {
      field,
      value: draft[field],
      onChangeText: (text: string) => {
        // Builds on the latest state, so two changes in quick succession both survive.
        setTyped((now) => ({ ...now, [field]: text }));
        // Clears the problem of this field alone. The others stay until the next save checks them.
        setErrors((now) => ({ ...now, [field]: undefined }));
      },
    };
  }

  return { fields, fieldOf, saving, leaveWhenDone };
}
