/*
 * Lets the member pick photos and videos, uploads them and returns those that can serve as ad
 * media. The order of picking is kept, since one upload ends before the next begins. An upload
 * that throws ends the whole pick, and nothing is returned for the files before it.
 */
import type { AdMedium } from '@/ads/delivery/AdItem';
import { isSecureWebUrl } from '@/ads/isSecureWebUrl';
import { MAX_AD_MEDIA } from '@/ads/manager/PromotePost';
import { uploadChatMedia } from '@/chat/core/chatUploads';
import { type PickedAsset, pickers } from '@/platform/pickers';

async function upload({ uri, mimeType, name, kind }: PickedAsset): Promise<AdMedium | undefined> {
  const isVideo = kind === 'video';
  const file = {
    path: uri,
    type: mimeType,
    fileName: name || (isVideo ? 'ad.mp4' : 'ad.jpg'),
    mediaType: isVideo ? 'VIDEO' : 'IMAGE',
  };
  const { publicUrl, url: privateUrl } = await uploadChatMedia(file);
  // The public address is preferred, and the other is used only where there is none.
  const url = publicUrl ?? privateUrl;
  // An address that is no secure web link drops the file without an error. A picture serves as its
  // own thumbnail, while a video gets none.
  return isSecureWebUrl(url) ? { url, mimetype: mimeType, thumbnail: isVideo ? undefined : url } : undefined;
}

/** Uploads what the member picks, one after another. Nothing when they cancel; empty when no file can be used. */
export async function pickAdMedia(): Promise<AdMedium[] | undefined> {
  const picked = await pickers.pickFromLibrary({ kind: 'mixed', quality: 0.85, limit: MAX_AD_MEDIA });
  if (!picked) return undefined;
  const media: AdMedium[] = [];
  // The limit is applied again here, so a picker that returns more files cannot exceed it.
  for (const asset of picked.slice(0, MAX_AD_MEDIA)) {
    const medium = await upload(asset);
    if (medium) media.push(medium);
  }
  return media;
}
