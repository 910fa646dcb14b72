import { mapValues } from 'es-toolkit';

import { mediaColor } from '@/ui/theme/pinkColors';
import { withAlpha } from '@/ui/theme/rgb';

/** Layers are laid out in a box this wide, which spans the whole media rectangle. */
export const DESIGN_W = 360;
export const PHOTO_ASPECT = 0.5625;
export const EXPORT_W = 1080;
export const EXPORT_H = 1920;

export const C = {
  ink: '#0A0A0A',
  white: '#FFFFFE',
  cream: '#F5F0E9',
  red: '#DC001E',
  yellow: '#FABE00',
  mute: '#8A857C',
  glass: 'rgba(10,10,10,0.55)',
} as const;

/** `C` for whatever is drawn on a story, which must look the same in every theme. */
export const PAINT = {
  ...mapValues(C, (color) => mediaColor(color)),
  glass: withAlpha(mediaColor(C.ink), 0.55),
};

export interface Rect {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** The largest rectangle of this aspect, centred in an area. */
export function containRect(width: number, height: number, aspect: number): Rect {
  if (!(width > 0 && height > 0 && aspect > 0)) return { left: 0, top: 0, width, height };
  const fitted =
    width / aspect > height ? { width: height * aspect, height } : { width, height: width / aspect };
  return { left: (width - fitted.width) / 2, top: (height - fitted.height) / 2, ...fitted };
}
