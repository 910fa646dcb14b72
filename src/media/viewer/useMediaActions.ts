/*
 * Offers three actions on one media address, each run through `useSubmit`. Only saving passes an
 * error handler, which first asks whether the gallery refused access, since that calls for a
 * change in Settings and not for another try.
 */
import { saveToGallery, shareFile } from '@/core/media/localFiles';
import { getPack } from '@/i18n/usePack';
import { fileNameFromUrl } from '@/lib/fileNames';
import { useSubmit } from '@/lib/useSubmit';
import { clipboard } from '@/platform/clipboard';
import { toast, toastText } from '@/ui/toast';

import { isGalleryRefusal } from './downloadPostMedia';
import { downloadStrings } from './downloadStrings';

/** Saving, sharing and copying one photo or video. Only a failed save is told: sharing may just be cancelled. */
export function useMediaActions(address: string, isVideo: boolean) {
  const name = fileNameFromUrl(address, isVideo ? 'video.mp4' : 'photo.jpg');

  // An error without a text of its own still gets "Could not save", so a failed save is never
  // silent.
  const save = useSubmit(
    async () => {
      await saveToGallery(address, isVideo ? 'video' : 'photo', name);
      toast.show(isVideo ? 'Video saved' : 'Photo saved');
    },
    (error) =>
      isGalleryRefusal(error)
        ? toast.show(getPack(downloadStrings).downloadPermission, toast.LONG)
        : toast.show(toastText(error) || 'Could not save'),
  );
  const share = useSubmit(() => shareFile(address, name));
  const copyLink = useSubmit(async () => {
    // Awaited before the toast, so "Link copied" isn't shown when the write fails.
    await clipboard.write(address);
    toast.show('Link copied');
  });

  return { save, share, copyLink };
}
