import { useState } from 'react';

import { getPack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { pickers } from '@/platform/pickers';
import { toast } from '@/ui/toast';

import { completeProfileStrings } from './completeProfileStrings';
import { uploadAvatar } from './uploadAvatar';

export function useAvatarUpload() {
  /** The picked photo, while it is on its way. */
  const [uploadingUri, setUploadingUri] = useState<string>();

  const { submit: pickPhoto } = useSubmit(
    async () => {
      const [photo] = (await pickers.pickFromLibrary()) ?? [];
      if (!photo) return;
      setUploadingUri(photo.uri);
      await uploadAvatar(photo);
      setUploadingUri(undefined);
    },
    (error) => {
      console.warn('[CompleteYourProfile] avatar upload error:', error);
      toast.show(getPack(completeProfileStrings).entryPhotoUploadFailed);
      setUploadingUri(undefined);
    },
  );

  return { uploadingUri, pickPhoto };
}
