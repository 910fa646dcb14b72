import { useState } from 'react';

import { findEmail } from '@/accounts/profile/findEmail';
import { hasCustomUsername } from '@/accounts/profile/hasCustomUsername';
import { updateProfile } from '@/accounts/session/profileActions';
import { updateDisplaynameUserFirebase } from '@/chat/documents/chatProfiles';
import { quietly } from '@/core/storage/quietStorage';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { goBack, navigate } from '@/navigation/navigate';
import { enterApp, hasHomeBelow } from '@/navigation/resets';
import { screens } from '@/navigation/screens';
import { useMoveOn } from '@/navigation/useMoveOn';
import { toast } from '@/ui/toast';

import { editProfileStrings } from './editProfileStrings';
import {
  checkProfile,
  draftOf,
  hasChanges,
  type ProfileErrors,
  type ProfileField,
  trimDraft,
} from './profileDraft';

export function useEditProfile() {
  const strings = usePack(editProfileStrings);
  const user = useCurrentUser();
  const dispatch = useAppDispatch();
  const moveOn = useMoveOn();
  // A store, because an upload that ends later must see what was typed meanwhile.
  const [draftStore] = useState(() => createStore(draftOf(user)));
  const draft = useStore(draftStore);
  const [errors, setErrors] = useState<ProfileErrors>({});

  /** Stays while leaving would lose typed texts, or the username gate would lead straight back. */
  function leaveWhenDone() {
    const saved = getCurrentUser();
    if (saved && hasCustomUsername(saved) && !hasChanges(draftStore.get(), saved)) leave(saved.id);
  }

  function leave(userId: string) {
    if (!hasHomeBelow()) return enterApp();
    moveOn(() => {
      goBack();
      navigate(screens.profileHubView, { userId });
    });
  }

  const { submit: onPressSave, busy: isSaving } = useSubmit(async () => {
    // The address cannot be typed in here, so a member who lacks it would be held on this screen.
    const email = draft.email || (user && (await findEmail(user))) || '';
    if (email !== draft.email) draftStore.update((now) => ({ ...now, email }));
    const profile = trimDraft(draftStore.get());
    const found = checkProfile(profile);
    if (!found.username && !hasCustomUsername(user && { ...user, ...profile }))
      found.username = 'epChooseUsername';
    setErrors(found);
    if (!user || Object.keys(found).length > 0) return;

    const finish = () => {
      toast.show(strings.epSaved);
      leave(user.id);
    };
    if (!hasChanges(profile, user)) return finish();
    await dispatch(
      updateProfile(profile, () => {
        void quietly('renaming the chat profile', () =>
          updateDisplaynameUserFirebase(user.id, profile.username),
        );
        finish();
      }),
    );
  });

  function fieldOf(field: ProfileField) {
    const error = errors[field];
    return {
      value: draft[field],
      errorText: error && strings[error],
      onChangeText: (text: string) => {
        draftStore.update((now) => ({ ...now, [field]: text }));
        setErrors((now) => ({ ...now, [field]: undefined }));
      },
    };
  }

  return { fieldOf, onPressSave, isSaving, leaveWhenDone };
}
