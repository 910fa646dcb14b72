import { useState } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { compression, type Size } from '@/platform/compression';
import { errorCode } from '@/platform/errorCode';
import { type PickedFile, pickers } from '@/platform/pickers';
import { toast } from '@/ui/toast';

import { editProfileStrings } from './editProfileStrings';

async function pickCropped({ width, height }: Size): Promise<PickedFile | undefined> {
  const [photo] = (await pickers.pickFromLibrary({ kind: 'photo', crop: [width, height], quality: 1 })) ?? [];
  if (!photo) return undefined;
  // The picker crops to a ratio only.
  const { uri } = await compression.compressImage(photo.uri, {
    maxWidth: width,
    maxHeight: height,
    quality: 1,
  });
  return { uri, mimeType: 'image/jpeg', name: photo.name.replace(/\.\w+$/, '.jpg') };
}

function reportPickFailure(error: unknown) {
  const isDenied = String(errorCode(error)).includes('PERMISSION');
  toast.show(
    isDenied ? getPack(editProfileStrings).epPhotoPermission : getStrings().somethingWentWrong,
    toast.LONG,
  );
}

export function usePictureUpload(
  size: Size,
  upload: (userId: string, photo: PickedFile) => Promise<void>,
  onUploaded: () => void,
) {
  const user = useCurrentUser();
  const [isUploading, setUploading] = useState(false);

  const { submit: pick } = useSubmit(async () => {
    const photo = await pickCropped(size);
    if (!photo || !user) return;
    setUploading(true);
    await upload(user.id, photo).then(onUploaded, () =>
      toast.show(getStrings().somethingWentWrong, toast.LONG),
    );
    setUploading(false);
  }, reportPickFailure);

  return { pick, isUploading };
}
