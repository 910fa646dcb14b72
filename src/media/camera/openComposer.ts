/*
 * Turns media from the camera, the gallery or a picker into the files that the post screen takes,
 * and navigates there. It also opens that screen for a text post and holds the failure toast that
 * the capture screens share.
 */
import type { PostMusic } from '@/core/media/PostMusic';
import type { MediaFile } from '@/core/upload/MediaFile';
import { getPack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { Size } from '@/platform/compression';
import { files } from '@/platform/files';
import { toast } from '@/ui/toast';

import { cameraStrings } from './cameraStrings';

const JPEG = 'image/jpeg';

/** A photo or video as the composer takes it. */
export interface ComposerFile extends Pick<MediaFile, 'url' | 'mimetype' | 'speed'> {
  width?: number;
  height?: number;
}

export interface LocalMedia extends Partial<Size> {
  uri: string;
  mimeType?: string;
}

/**
 * An empty type falls back to JPEG as a missing one does. Sizes become whole numbers, so 1079.6
 * turns into 1080, and a missing size stays undefined instead of becoming NaN.
 */
export function toComposerFile({ uri, mimeType, width, height }: LocalMedia): ComposerFile {
  return {
    url: files.toUri(uri),
    mimetype: mimeType || JPEG,
    width: width && Math.round(width),
    height: height && Math.round(height),
  };
}

export interface Extras {
  /** For the whole post, so that the composer shows it and can change it. */
  music?: PostMusic;
  speed?: number;
}

export function openComposer(media: LocalMedia[], { music, speed }: Extras = {}): void {
  // Items without a uri are dropped, and when none is left there is no navigation. Callers can
  // therefore pass the empty list of a cancelled pick.
  const chosen = media.filter(({ uri }) => uri).map((item) => ({ ...toComposerFile(item), speed }));
  if (chosen.length > 0) navigate(screens.createPost, { paramsData: { files: chosen }, music });
}

export const openTextPost = () => navigate(screens.createPost, { paramsData: [] });

export const reportCaptureFailure = () => toast.show(getPack(cameraStrings).somethingWentWrong);
