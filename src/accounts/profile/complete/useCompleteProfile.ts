import { noop } from 'es-toolkit';
import { useEffect, useState } from 'react';

import { enterAppOrLock } from '@/accounts/lock/enterAppOrLock';
import {
  getEffectiveFullName,
  isFullName,
  isProfileComplete,
  usernameKind,
} from '@/accounts/profile/isProfileComplete';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useSubmit } from '@/lib/useSubmit';
import { useBackButton } from '@/navigation/useBackButton';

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

  useBackButton(noop);
  useEffect(() => {
    if (isComplete) void enterAppOrLock();
  }, [isComplete]);

  const saving = useSubmit(
    async () => (user && (await submitProfile(user, name.fullName, username))) ?? false,
    {
      isStep: true,
      onDone(saved) {
        // A complete profile has already left through the effect above.
        if (!isProfileComplete(saved)) void enterAppOrLock();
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
    canSubmit: isFullName(name.fullName) && isValidUsername(username) && !photo.isUploading,
  };
}
