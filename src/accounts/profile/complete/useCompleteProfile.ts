import { useNavigation } from '@react-navigation/native';
import { noop } from 'es-toolkit';
import { useEffect, useEffectEvent, useState } from 'react';

import { enterAppOrLock } from '@/accounts/lock/enterAppOrLock';
import {
  getEffectiveFullName,
  isFullName,
  isProfileComplete,
  usernameKind,
} from '@/accounts/profile/isProfileComplete';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useSubmit } from '@/lib/useSubmit';
import { goBack } from '@/navigation/navigate';
import { hasHomeBelow } from '@/navigation/resets';
import { useBackButton } from '@/navigation/useBackButton';
import { useCloseScreen } from '@/navigation/useCloseScreen';

import { createProfileSubmitter } from './createProfileSubmitter';
import { isValidUsername } from './profileForm';
import { useAvatarUpload } from './useAvatarUpload';
import { useNameField } from './useNameField';

export function useCompleteProfile() {
  const user = useCurrentUser();
  const name = useNameField(getEffectiveFullName(user));
  const photo = useAvatarUpload();
  const [username, setUsername] = useState(usernameKind(user) === 'real' ? (user?.username ?? '') : '');
  const [submitProfile] = useState(createProfileSubmitter);
  const isComplete = isProfileComplete(user);
  const navigation = useNavigation();
  const close = useCloseScreen();

  /** Whoever was asked for a profile in the middle of something goes on with that. */
  function leave() {
    if (!hasHomeBelow()) void enterAppOrLock();
    // Opened above the app, as from a link during the set-up of a PIN, it is alone on its stack.
    else if (navigation.isFocused()) goBack();
    else close();
  }

  useBackButton(noop);
  const onComplete = useEffectEvent(leave);
  useEffect(() => {
    if (isComplete) onComplete();
  }, [isComplete]);

  const saving = useSubmit(
    async () => (user && (await submitProfile(user, name.fullName, username))) ?? false,
    {
      isStep: true,
      onDone(saved) {
        // A complete profile has already left through the effect above.
        if (!isProfileComplete(saved)) leave();
      },
    },
  );

  return {
    ...name,
    ...photo,
    user,
    username,
    setUsername: (text: string) => setUsername(text.toLowerCase()),
    saving,
    leave,
    canSubmit: isFullName(name.fullName) && isValidUsername(username) && !photo.isUploading,
  };
}
