/*
 * Picks files in a browser through a hidden file input, behind the same interface as the phone's
 * pickers. The library, the camera and the documents all go through `chooseFiles`, which keeps
 * each chosen file and answers its address, or null when nothing was chosen. Photos and videos are
 * then measured, and a photo is cropped when a ratio is asked for.
 */
import { createEmitter } from '@/lib/createEmitter';
import { endWithAccount } from '@/lib/endWithAccount';
import { element } from '@/platform/browser/element';
import { keepBlob } from '@/platform/browser/fileCache';
import { measureAsset } from '@/platform/browser/measureAsset';
import { compression } from '@/platform/compression';
import type { PickedAsset, PickedFile, Pickers, PickOptions } from '@/platform/pickers';

/** A browser asks by itself, and keeps the page. */
export const cameraBlocked = createEmitter();
export const isPickerOpen = () => false;

const ACCEPTED = { photo: 'image/*', video: 'video/*', mixed: 'image/*,video/*' };

async function chooseFiles(accept: string, limit: number, capture?: string): Promise<PickedFile[] | null> {
  const input = element('input', { type: 'file', hidden: true, accept, multiple: limit > 1 });
  if (capture) input.setAttribute('capture', capture);
  document.body.append(input);
  // Either event ends the wait. Cancelling leaves no files in the input, which becomes null below.
  // Both listeners are in place before the click opens the dialog.
  await new Promise((resolve) => {
    input.addEventListener('change', resolve);
    input.addEventListener('cancel', resolve);
    input.click();
  });
  input.remove();

  // The input knows only one or many, so a limit of 3 has to be applied here.
  const chosen = [...(input.files ?? [])].slice(0, limit);
  if (chosen.length === 0) return null;
  return Promise.all(
    chosen.map(async (file) => ({
      uri: await keepBlob(file, file.name),
      name: file.name,
      mimeType: file.type || 'application/octet-stream',
      size: file.size,
    })),
  );
}

/** A browser has no cropping screen, so the middle of the photo is taken. */
async function toAsset(file: PickedFile, { crop, quality }: PickOptions): Promise<PickedAsset> {
  const asset = await measureAsset(file);
  if (!crop || asset.kind === 'video') return asset;

  // The largest area of the asked ratio that fits: a 4000 by 3000 photo cropped to 1:1 gets the
  // scale 3000, so 3000 by 3000 pixels starting at x 500 and y 0.
  const scale = Math.min(asset.width / crop[0], asset.height / crop[1]);
  const width = Math.round(crop[0] * scale);
  const height = Math.round(crop[1] * scale);
  const middle = { x: (asset.width - width) / 2, y: (asset.height - height) / 2, width, height };
  const cropped = await compression.compressImage(asset.uri, { crop: middle, quality });
  // The size measured for the chosen file does not hold for the cropped one.
  return { ...asset, ...cropped, mimeType: 'image/jpeg', size: undefined };
}

export const pickers: Pickers = endWithAccount({
  async pickFromLibrary({ limit = 1, ...options } = {}) {
    const chosen = await chooseFiles(ACCEPTED[options.kind ?? 'photo'], limit);
    return chosen && Promise.all(chosen.map((file) => toAsset(file, options)));
  },

  async capture({ facing, ...options } = {}) {
    const chosen = await chooseFiles(
      ACCEPTED[options.kind ?? 'photo'],
      1,
      facing === 'front' ? 'user' : 'environment',
    );
    // A cancelled choice is null and has no first file, so it answers null as well.
    return chosen?.[0] ? toAsset(chosen[0], options) : null;
  },

  pickDocuments: ({ mimeTypes = [], multiple } = {}) =>
    chooseFiles(mimeTypes.join(','), multiple ? Infinity : 1),
});
