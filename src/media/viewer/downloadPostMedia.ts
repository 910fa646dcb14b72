import { saveToGallery } from '@/core/media/localFiles';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { createAccountStore } from '@/lib/createAccountStore';
import type { Id } from '@/lib/sameId';
import { permissions } from '@/platform/permissions';
import type { Post } from '@/social/post/Post';
import { toast, toastText } from '@/ui/toast';

import { downloadsOf, type Download } from './canDownloadPost';
import { downloadStrings } from './downloadStrings';

const REFUSAL = /denied|permission|not authorized|unauthorized/i;

/** Ends with the account: a transfer that a switch overtakes never settles, and nothing could be saved any more. */
const isDownloading = createAccountStore(() => false);

/** A file that fails is skipped, unless the gallery refused it: it would refuse the rest too. */
async function saveEach(downloads: Download[]) {
  let saved = 0;
  for (const { url, type, name } of downloads) {
    try {
      await saveToGallery(url, type, name);
      saved += 1;
    } catch (error) {
      if (REFUSAL.test(toastText(error))) return { saved, isRefused: true };
    }
  }
  return { saved, isRefused: false };
}

/** Saves a post's photos and videos to the gallery, one post at a time. Toasts tell how it went; it never rejects. */
export async function downloadPostMedia(
  post: Post | null | undefined,
  userId: Id | null | undefined,
): Promise<void> {
  if (isDownloading.get()) return;
  const strings = getPack(downloadStrings);
  const downloads = downloadsOf(post, userId);
  if (downloads.length === 0) return toast.show(strings.downloadNotAllowed);

  isDownloading.set(true);
  const isAllowed = (await permissions.request('saveMedia').catch(() => 'denied')) === 'granted';
  if (isAllowed) toast.show(strings.downloadStarted);
  const { saved, isRefused } = isAllowed ? await saveEach(downloads) : { saved: 0, isRefused: true };
  isDownloading.set(false);

  if (saved === downloads.length)
    toast.show(saved > 1 ? fill(strings.downloadSavedMany, { n: saved }) : strings.downloadSaved);
  else if (isRefused) toast.show(strings.downloadPermission, toast.LONG);
  else if (saved > 0)
    toast.show(fill(strings.downloadPartial, { n: saved, t: downloads.length }), toast.LONG);
  else toast.show(strings.downloadFailed);
}
