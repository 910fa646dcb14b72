import { getDocumentAsync } from 'expo-document-picker';
import {
  type ImagePickerOptions,
  type ImagePickerResult,
  CameraType,
  launchCameraAsync,
  launchImageLibraryAsync,
  type MediaType,
} from 'expo-image-picker';

import { endWithAccount } from '@/lib/endWithAccount';
import { fileNameFromUrl } from '@/lib/fileNames';

export interface PickedFile {
  uri: string;
  name: string;
  /** The phone told no name, so this one was read off the address. */
  isUnnamed?: boolean;
  mimeType: string;
  /** In bytes. */
  size?: number;
}

export interface PickedAsset extends PickedFile {
  kind: 'photo' | 'video';
  width: number;
  height: number;
  durationMs?: number;
}

export interface PickOptions {
  kind?: 'photo' | 'video' | 'mixed';
  /** Lets the member crop a single photo to this width and height ratio. */
  crop?: [width: number, height: number];
  /** From 0 to 1. */
  quality?: number;
}

/** The system's pickers. Each answers null when the member cancels, and rejects when it fails. */
export interface Pickers {
  /** `limit` is 1 unless given. */
  pickFromLibrary(options?: PickOptions & { limit?: number }): Promise<PickedAsset[] | null>;
  /** Opens the phone's camera app, which asks for its permission. */
  capture(
    options?: PickOptions & { facing?: 'front' | 'back'; maxSeconds?: number },
  ): Promise<PickedAsset | null>;
  pickDocuments(options?: { mimeTypes?: string[]; multiple?: boolean }): Promise<PickedFile[] | null>;
}

const MEDIA_TYPES = { photo: ['images'], video: ['videos'], mixed: ['images', 'videos'] } satisfies Record<
  string,
  MediaType[]
>;

function nativeOptions({ kind = 'photo', crop, quality = 1 }: PickOptions): ImagePickerOptions {
  return { mediaTypes: MEDIA_TYPES[kind], quality, allowsEditing: crop !== undefined, aspect: crop };
}

function assetsOf({ assets }: ImagePickerResult): PickedAsset[] | null {
  if (!assets) return null;
  return assets.map(({ uri, type, fileName, mimeType, fileSize, width, height, duration }) => ({
    uri,
    width,
    height,
    kind: type === 'video' ? 'video' : 'photo',
    name: fileName ?? fileNameFromUrl(uri),
    isUnnamed: !fileName,
    mimeType: mimeType ?? (type === 'video' ? 'video/mp4' : 'image/jpeg'),
    size: fileSize,
    durationMs: duration ?? undefined,
  }));
}

export const pickers: Pickers = endWithAccount({
  async pickFromLibrary({ limit = 1, ...options } = {}) {
    const selection = { allowsMultipleSelection: limit > 1, selectionLimit: limit, orderedSelection: true };
    // Older system pickers ignore the limit.
    return (
      assetsOf(await launchImageLibraryAsync({ ...nativeOptions(options), ...selection }))?.slice(0, limit) ??
      null
    );
  },

  async capture({ facing = 'back', maxSeconds = 0, ...options } = {}) {
    const result = await launchCameraAsync({
      ...nativeOptions(options),
      cameraType: CameraType[facing],
      videoMaxDuration: maxSeconds,
    });
    return assetsOf(result)?.[0] ?? null;
  },

  async pickDocuments({ mimeTypes = ['*/*'], multiple = false } = {}) {
    const { assets } = await getDocumentAsync({ type: mimeTypes, multiple, copyToCacheDirectory: true });
    return (
      assets?.map(({ uri, name, size, mimeType = 'application/octet-stream' }) => ({
        uri,
        name,
        size,
        mimeType,
      })) ?? null
    );
  },
});
