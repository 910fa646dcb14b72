/*
 * Asks whether a comment photo comes from the gallery or the camera, opens that picker, and scales
 * and compresses the result. The steps run in order, and each may end with undefined, which ends
 * the whole choice. The size limit is checked last, on the compressed file, because that is the
 * one to be uploaded.
 */
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { showAlert } from '@/platform/alert';
import { compression } from '@/platform/compression';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import { COMMENT_IMAGE_MAX_BYTES } from '@/social/comments/commentsApi';
import { commentStrings } from '@/social/comments/commentStrings';
import { toast } from '@/ui/toast';

const SCALING = { maxWidth: 1600, maxHeight: 1600, quality: 0.8 };

/** Always a JPEG, whatever was picked. */
export interface CommentPhoto {
  uri: string;
  width: number;
  height: number;
}

type Source = 'gallery' | 'camera';

function askSource() {
  const strings = getPack(commentStrings);
  return new Promise<Source | undefined>((resolve) => {
    // Shared by the cancel button and by dismissal. Should both fire, the second call does
    // nothing, as a promise settles once.
    const cancel = () => resolve(undefined);
    showAlert({
      title: strings.cphAddPhoto,
      buttons: [
        { text: strings.cphGallery, onPress: () => resolve('gallery') },
        { text: strings.cphCamera, onPress: () => resolve('camera') },
        { text: getStrings().cancel, style: 'cancel', onPress: cancel },
      ],
      onDismiss: cancel,
    });
  });
}

async function pickScaled(source: Source) {
  // The library gives a list, of which the first photo is taken; the camera gives a single one.
  const picked = source === 'camera' ? await pickers.capture() : (await pickers.pickFromLibrary())?.[0];
  return picked ? compression.compressImage(picked.uri, SCALING) : undefined;
}

/** Nothing when the member cancels, the picker fails or the photo is too large. Only the last gets a message. */
export async function pickCommentPhoto(): Promise<CommentPhoto | undefined> {
  const source = await askSource();
  const photo = source && (await pickScaled(source).catch(() => undefined));
  // No photo is passed on as undefined. An unknown file size counts as 0 and so is within the
  // limit.
  if (!photo || ((await files.sizeOf(photo.uri)) ?? 0) <= COMMENT_IMAGE_MAX_BYTES) return photo;
  toast.show(getPack(commentStrings).cphTooLarge);
  return undefined;
}
