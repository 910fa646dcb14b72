import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

import type { ImageFormat, Size } from '@/platform/compression';

export interface ViewCaptureOptions {
  /** PNG, which keeps transparency, unless given. */
  format?: ImageFormat;
  quality?: number;
  /** In pixels; the view's own size unless given. */
  size?: Size;
}

/** Draws a mounted view into a new file. On Android the view needs `collapsable={false}`. */
export type CaptureView = (view: ComponentRef<typeof View>, options?: ViewCaptureOptions) => Promise<string>;

export const captureView: CaptureView = (view, { format = 'png', quality = 1, size } = {}) =>
  captureRef(view, { format, quality, result: 'tmpfile', ...size });
