/*
 * Lets a member pick a picture or touch up the present one, brings it to the wanted size as a JPEG
 * and hands it to the given `upload`. Both ways end in `send`, which differs between them in what
 * follows a failure. A picked photo gets a toast, as it can be picked again, while an edited one
 * is offered for another try. Failures before the upload, while picking or reading, are reported
 * separately.
 */
import { useState } from 'react';

import { newCacheFile } from '@/core/media/localFiles';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { compression, type Size } from '@/platform/compression';
import { confirmAlert } from '@/platform/confirmAlert';
import { errorCode } from '@/platform/errorCode';
import { files } from '@/platform/files';
import { type PickedFile, pickers } from '@/platform/pickers';
import { toast } from '@/ui/toast';

import { editProfileStrings } from './editProfileStrings';

async function pickCropped({ width, height }: Size): Promise<PickedFile | undefined> {
  // Without an answer from the picker the list is empty and `photo` is undefined, which `send`
  // takes as nothing to do.
  const [photo] = (await pickers.pickFromLibrary({ kind: 'photo', crop: [width, height], quality: 1 })) ?? [];
  if (!photo) return undefined;
  // The picker crops to a ratio only.
  return toUpload(photo.uri, photo.name, { width, height });
}

async function toUpload(source: string, name: string, { width, height }: Size): Promise<PickedFile> {
  // The size is an upper bound. For 860 by 490, a crop of 1720 by 980 has the same ratio and fits
  // at half its size.
  const { uri } = await compression.compressImage(source, {
    maxWidth: width,
    maxHeight: height,
    quality: 1,
  });
  // The compressed file is sent as a JPEG, so the ending has to follow: `me.png` becomes `me.jpg`,
  // and `a.b.png` becomes `a.b.jpg`. A name without an ending stays as it is.
  return { uri, mimeType: 'image/jpeg', name: name.replace(/\.\w+$/, '.jpg') };
}

/** A picture as the photo editor answers it. */
async function readEdited(dataAddress: string, size: Size): Promise<PickedFile> {
  const file = newCacheFile('edited', 'png');
  // Only the part after the comma is the picture: of `data:image/png;base64,AAAA` it is `AAAA`.
  await files.write(file, dataAddress.split(',')[1] ?? '', 'base64');
  // The PNG is removed once compression has ended, whether it worked or not. The upload and its
  // repeats use the compressed file.
  return toUpload(file, 'edited.png', size).finally(() => files.remove(file));
}

function reportPickFailure(error: unknown) {
  // An error without a code becomes a plain text here, so `includes` can be called on it and the
  // general message is shown.
  const isDenied = String(errorCode(error)).includes('PERMISSION');
  toast.show(
    isDenied ? getPack(editProfileStrings).epPhotoPermission : getStrings().somethingWentWrong,
    toast.LONG,
  );
}

/**
 * Answers nothing, which `send` takes as no wish to try again.
 */
const tellNotSent = () => toast.show(getStrings().somethingWentWrong, toast.LONG);

/** What was done in the editor is nowhere else. The member may be on any screen by now, so it names the picture. */
function askToSendAgain() {
  const { somethingWentWrong: message, retry: confirmText, cancel: cancelText } = getStrings();
  return confirmAlert({
    title: getPack(editProfileStrings).epTouchUpCover,
    message,
    confirmText,
    cancelText,
  });
}

export function usePictureUpload(
  size: Size,
  upload: (userId: string, photo: PickedFile) => Promise<void>,
  onUploaded: () => void,
) {
  const user = useCurrentUser();
  const [isUploading, setUploading] = useState(false);

  /** `onFailed` answers whether it is to be tried again. */
  async function send(photo: PickedFile | undefined, onFailed: () => Promise<boolean> | void) {
    if (!photo || !user) return;
    setUploading(true);
    // A failed upload becomes `false` instead of an error. Thrown on, it would reach
    // `reportPickFailure`, which is meant for picking and reading.
    const isSent = await upload(user.id, photo).then(
      () => true,
      () => false,
    );
    setUploading(false);
    // Another try sends the same prepared photo with the same question, so it can be repeated as
    // often as the member agrees, without a new pick or edit.
    if (isSent) onUploaded();
    else if (await onFailed()) await send(photo, onFailed);
  }

  const { submit: pick } = useSubmit(
    async () => send(await pickCropped(size), tellNotSent),
    reportPickFailure,
  );
  const { submit: sendEdited, busy: isReading } = useSubmit(
    async (dataAddress: string) => send(await readEdited(dataAddress, size), askToSendAgain),
    reportPickFailure,
  );
  /** Opens the photo editor on the picture that is there. */
  const touchUp = (uri: string) => navigate(screens.editImagePage, { uri, onSave: sendEdited });

  // The edited picture is read and compressed before `send` sets its own flag, so `isReading` is
  // needed to cover that time.
  return { pick, touchUp, isUploading: isUploading || isReading };
}
