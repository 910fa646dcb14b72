import { isVideo, scrubMedia } from '@/news/composer/scrubMedia';
import { files } from '@/platform/files';

import { sealFile } from './groupCrypto';
import { newSealedFile } from './groupFiles';
import type { HiddenGroupMedia } from './HiddenGroup';

const MIB = 1024 * 1024;

/** The largest file of each kind, in bytes. */
const LIMITS = { image: 25 * MIB, video: 100 * MIB };

const MAX_PREVIEW_LENGTH = 60_000;

export interface MediaAsset {
  uri?: string;
  type?: string;
  fileSize?: number;
  width?: number;
  height?: number;
  /** In seconds. */
  duration?: number;
  /** A small copy, to show before the picture has been loaded. */
  base64?: string;
}

export interface PreparedGroupMedia {
  /** The address of the sealed file, which goes once it has been uploaded. */
  sealed: string;
  ref: Omit<HiddenGroupMedia, 'blob'>;
}

/** Makes a photo or video anew, without what the camera wrote into it, and seals it. */
export async function prepareMedia(asset: MediaAsset): Promise<PreparedGroupMedia> {
  const kind = isVideo(asset) ? 'video' : 'image';
  if (!asset.uri) throw new Error('CORVNEWS_MEDIA_NONE');
  const requireFits = (size: number) => {
    if (size > LIMITS[kind]) throw new Error(`CORVNEWS_MEDIA_TOO_BIG_${kind}`);
  };
  requireFits(asset.fileSize ?? 0);

  const { path, mime, fileName } = await scrubMedia({ path: asset.uri, type: asset.type, mediaType: kind });
  try {
    const size = (await files.sizeOf(path)) ?? 0;
    requireFits(size);
    const sealed = newSealedFile();
    const key = await sealFile(path, sealed);

    const hasPreview = kind === 'image' && asset.base64 && asset.base64.length < MAX_PREVIEW_LENGTH;
    return {
      sealed,
      ref: {
        key,
        kind,
        mime,
        name: fileName,
        size,
        w: asset.width,
        h: asset.height,
        dur: asset.duration ? Math.round(asset.duration) : undefined,
        thumb: hasPreview ? `data:image/jpeg;base64,${asset.base64}` : undefined,
      },
    };
  } finally {
    files.remove(path).catch(() => undefined);
  }
}
