import { saveToGallery } from '@/core/media/localFiles';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import type { Id } from '@/lib/sameId';
import { permissions } from '@/platform/permissions';
import type { Post } from '@/social/post/Post';
import { toast, toastText } from '@/ui/toast';

import { downloadsOf, type Download } from './canDownloadPost';
import { downloadStrings } from './downloadStrings';

const REFUSAL = /denied|permission|not authorized|unauthorized/i;

/** Saving failed because the member has not opened the phone's photos to the app. */
export const isGalleryRefusal = (error: unknown) => REFUSAL.test(toastText(error));

/** Ends with the account: a transfer that a switch overtakes never settles, and nothing could be saved any more. */
const underWay = createAccountStore(() => ({ postIds: new Set<Id>(), inTurn: createQueue() }));

/** A file that fails is skipped, unless the gallery refused it: it would refuse the rest too. */
async function saveEach(downloads: Download[]) {
  let saved = 0;
  for (const { url, type, name } of downloads) {
    try {
      await saveToGallery(url, type, name);
      saved += 1;
    } catch (error) {
      if (isGalleryRefusal(error)) return { saved, isRefused: true };
    }
  }
  return { saved, isRefused: false };
}

/**
 * Saves a post's photos and videos to the gallery, one post after another. Toasts tell how it went; it never rejects.
 * A second tap on the same post is ignored, but another post's waits: "Saved" would seem to be about that one too.
 */
export async function downloadPostMedia(
  post: Post | null | undefined,
  userId: Id | null | undefined,
): Promise<void> {
  const strings = getPack(downloadStrings);
  const downloads = downloadsOf(post, userId);
  if (!post || downloads.length === 0) return toast.show(strings.downloadNotAllowed);

  const { postIds, inTurn } = underWay.get();
  if (postIds.has(post.id)) return;
  postIds.add(post.id);
  const isAllowed = (await permissions.request('saveMedia').catch(() => 'denied')) === 'granted';
  if (isAllowed) toast.show(strings.downloadStarted);
  const { saved, isRefused } = isAllowed
    ? await inTurn(() => saveEach(downloads))
    : { saved: 0, isRefused: true };
  postIds.delete(post.id);

  if (saved === downloads.length)
    toast.show(saved > 1 ? fill(strings.downloadSavedMany, { n: saved }) : strings.downloadSaved);
  else if (isRefused) toast.show(strings.downloadPermission, toast.LONG);
  else if (saved > 0)
    toast.show(fill(strings.downloadPartial, { n: saved, t: downloads.length }), toast.LONG);
  else toast.show(strings.downloadFailed);
}
