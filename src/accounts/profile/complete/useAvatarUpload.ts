/*
 * Lets the member pick a photo and uploads it at once, showing the local file meanwhile. The
 * picked file gives way once the upload answers an address, and stays if the server told none.
 * While isUploading is true, useCompleteProfile keeps the form from being sent.
 */
import { useState } from 'react';

import { getPack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { pickers } from '@/platform/pickers';
import { toast } from '@/ui/toast';

import { completeProfileStrings } from './completeProfileStrings';
import { uploadAvatar } from './uploadAvatar';

export function useAvatarUpload() {
  /** The picked photo, until the server has told its address. */
  const [pickedUri, setPickedUri] = useState<string>();
  const [isUploading, setUploading] = useState(false);

  const { submit: pickPhoto } = useSubmit(
    async () => {
      // A picker that answers nothing or an empty list ends here, before any state has changed.
      const [photo] = (await pickers.pickFromLibrary()) ?? [];
      if (!photo) return;
      setPickedUri(photo.uri);
      setUploading(true);
      if (await uploadAvatar(photo)) setPickedUri(undefined);
      setUploading(false);
    },
    (error) => {
      console.warn('[CompleteYourProfile] avatar upload error:', error);
      toast.show(getPack(completeProfileStrings).entryPhotoUploadFailed);
      setPickedUri(undefined);
      setUploading(false);
    },
  );

  return { pickedUri, isUploading, pickPhoto };
}
