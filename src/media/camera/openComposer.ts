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
export interface ComposerFile extends Pick<MediaFile, 'url' | 'mimetype' | 'music' | 'speed'> {
  width?: number;
  height?: number;
}

export interface LocalMedia extends Partial<Size> {
  uri: string;
  mimeType?: string;
}

export function toComposerFile({ uri, mimeType, width, height }: LocalMedia): ComposerFile {
  return {
    url: files.toUri(uri),
    mimetype: mimeType || JPEG,
    width: width && Math.round(width),
    height: height && Math.round(height),
  };
}

export function openComposer(media: LocalMedia[], extras?: Pick<ComposerFile, 'music' | 'speed'>): void {
  const chosen = media.filter(({ uri }) => uri).map((item) => ({ ...toComposerFile(item), ...extras }));
  if (chosen.length > 0) navigate(screens.createPost, { paramsData: { files: chosen } });
}

export const openTextPost = () => navigate(screens.createPost, { paramsData: [] });

export const reportCaptureFailure = () => toast.show(getPack(cameraStrings).somethingWentWrong);
