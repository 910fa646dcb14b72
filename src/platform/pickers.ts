import { type DocumentPickerAsset, getDocumentAsync } from 'expo-document-picker';
import {
  type ImagePickerOptions,
  type ImagePickerResult,
  CameraType,
  launchCameraAsync,
  launchImageLibraryAsync,
  type MediaType,
} from 'expo-image-picker';

import { createEmitter } from '@/lib/createEmitter';
import { endWithAccount } from '@/lib/endWithAccount';
import { fileNameFromUrl, safeName } from '@/lib/fileNames';
import { compression } from '@/platform/compression';
import { ensurePermission } from '@/platform/ensurePermission';
import { files } from '@/platform/files';
import { isAllowed } from '@/platform/isAllowed';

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
  /** Opens the phone's camera app, for a photo unless told otherwise. A refused permission counts as cancelled. */
  capture(options?: CaptureOptions): Promise<PickedAsset | null>;
  pickDocuments(options?: DocumentOptions): Promise<PickedFile[] | null>;
}

interface CaptureOptions extends PickOptions {
  /** The phone's camera app takes one or the other. */
  kind?: 'photo' | 'video';
  facing?: 'front' | 'back';
  maxSeconds?: number;
}

interface DocumentOptions {
  mimeTypes?: string[];
  multiple?: boolean;
  /** A larger one is answered with its size, but cannot be read. */
  maxBytes?: number;
}

/** Tells that the camera was asked for, and that only the phone's settings can allow it. */
export const cameraBlocked = createEmitter();

let openPickers = 0;

/** When the system ends the app's screens behind a picker, it never answers, and no other one opens. */
export const isPickerOpen = () => openPickers > 0;

async function whileOpen<Answer>(picking: Promise<Answer>): Promise<Answer> {
  openPickers += 1;
  try {
    return await picking;
  } finally {
    openPickers -= 1;
  }
}

const MEDIA_TYPES = { photo: ['images'], video: ['videos'], mixed: ['images', 'videos'] } satisfies Record<
  string,
  MediaType[]
>;

/** The library's own quality would make a still of a GIF, and leave in a photo where it was taken. */
const nativeOptions = ({ kind = 'photo', crop }: PickOptions): ImagePickerOptions => ({
  mediaTypes: MEDIA_TYPES[kind],
  quality: 1,
  allowsEditing: crop !== undefined,
  aspect: crop,
});

const LEFT_AS_THEY_ARE = /^image\/(png|gif|webp)$/;
const MAX_SIDE_PX = 4096;
const BEST_QUALITY = 0.95;

/** Not every browser shows what phones take, and a new JPEG no longer tells where it was taken. */
async function toJpeg(photo: PickedAsset, quality = 1): Promise<PickedAsset> {
  if (photo.kind === 'video' || LEFT_AS_THEY_ARE.test(photo.mimeType)) return photo;
  const limits = { maxWidth: MAX_SIDE_PX, maxHeight: MAX_SIDE_PX, quality: Math.min(quality, BEST_QUALITY) };
  // Whoever takes one that cannot be read says so.
  const jpeg = await compression.compressImage(photo.uri, limits).catch(() => null);
  if (!jpeg) return photo;
  await files.remove(photo.uri);
  const name = /\.jpe?g$/i.test(photo.name) ? photo.name : `${photo.name.replace(/\.\w+$/, '')}.jpg`;
  const size = (await files.sizeOf(jpeg.uri)) ?? undefined;
  return { ...photo, ...jpeg, name, size, mimeType: 'image/jpeg' };
}

async function assetsOf(
  picking: Promise<ImagePickerResult>,
  { quality }: PickOptions,
  limit = 1,
): Promise<PickedAsset[] | null> {
  const { assets } = await whileOpen(picking);
  if (!assets) return null;
  // Older system pickers ignore the limit.
  const picked = assets
    .slice(0, limit)
    .map(({ uri, type, fileName, mimeType, fileSize, width, height, duration }): PickedAsset => ({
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
  return Promise.all(picked.map((asset) => toJpeg(asset, quality)));
}

/** The picker would copy it on the thread that draws the app, however large it is. */
async function toOwnFile(
  { uri, name, size, mimeType }: DocumentPickerAsset,
  index: number,
  maxBytes: number,
): Promise<PickedFile> {
  const document = { name, mimeType: mimeType ?? 'application/octet-stream' };
  if ((size ?? 0) > maxBytes) return { ...document, uri, size };
  const copy = files.uriIn('cache', `${Date.now()}-${index}-${safeName(name)}`);
  await files.copy(uri, copy);
  return { ...document, uri: copy, size: size ?? (await files.sizeOf(copy)) ?? undefined };
}

export const pickers: Pickers = endWithAccount({
  pickFromLibrary({ limit = 1, ...options } = {}) {
    const selection = { allowsMultipleSelection: limit > 1, selectionLimit: limit, orderedSelection: true };
    return assetsOf(launchImageLibraryAsync({ ...nativeOptions(options), ...selection }), options, limit);
  },

  async capture({ facing = 'back', maxSeconds = 0, ...options } = {}) {
    const permission = await ensurePermission('camera');
    if (permission === 'blocked') cameraBlocked.emit();
    if (!isAllowed(permission)) return null;
    const taking = launchCameraAsync({
      ...nativeOptions(options),
      cameraType: CameraType[facing],
      videoMaxDuration: maxSeconds,
    });
    return (await assetsOf(taking, options))?.[0] ?? null;
  },

  async pickDocuments({ mimeTypes = ['*/*'], multiple = false, maxBytes = Infinity } = {}) {
    const { assets } = await whileOpen(
      getDocumentAsync({ type: mimeTypes, multiple, copyToCacheDirectory: false }),
    );
    return assets && Promise.all(assets.map((document, index) => toOwnFile(document, index, maxBytes)));
  },
});
