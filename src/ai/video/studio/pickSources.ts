import { compression } from '@/platform/compression';
import { type PickedAsset, pickers } from '@/platform/pickers';

import type { AiVideoSource } from './AiVideoSource';

const MIN_CLIP_SECONDS = 2;
const SMALLER = { maxWidth: 2048, maxHeight: 2048, quality: 0.9 };

const isTooShort = ({ duration = 0 }: AiVideoSource) => duration > 0 && duration < MIN_CLIP_SECONDS;

const toSource = ({ uri, mimeType, name, width, height }: PickedAsset): AiVideoSource => ({
  path: uri,
  type: mimeType,
  fileName: name,
  width,
  height,
});

/** A picture is made small enough to upload; one that the phone cannot read goes as it is. */
async function toSmallSource(asset: PickedAsset): Promise<AiVideoSource> {
  const source = toSource(asset);
  if (asset.kind === 'video') return source;
  const small = await compression.compressImage(asset.uri, SMALLER).catch(() => undefined);
  return small
    ? { ...source, path: small.uri, type: 'image/jpeg', width: small.width, height: small.height }
    : source;
}

const pick = (kind: 'photo' | 'video' | 'mixed', limit = 1) => pickers.pickFromLibrary({ kind, limit });

export async function pickPhoto(): Promise<AiVideoSource | undefined> {
  const photo = (await pick('photo'))?.[0];
  return photo && toSmallSource(photo);
}

/** Undefined when nothing was chosen, and "short" for a clip that is too short to be edited. */
export async function pickClip(): Promise<AiVideoSource | 'short' | undefined> {
  const asset = (await pick('video'))?.[0];
  if (!asset) return undefined;
  const clip = { ...toSource(asset), duration: (asset.durationMs ?? 0) / 1000 };
  return isTooShort(clip) ? 'short' : clip;
}

export async function pickMontage(room: number): Promise<AiVideoSource[]> {
  const assets = room > 0 ? await pick('mixed', room) : null;
  return Promise.all((assets ?? []).map(toSmallSource));
}
