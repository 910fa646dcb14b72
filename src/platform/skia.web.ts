/*
 * Loads CanvasKit, Skia's WebAssembly build, from the root of the site. The loader itself is
 * imported only when called.
 */
import type { LoadSkia } from '@/platform/skia';

export const loadSkia: LoadSkia = async () => {
  const { LoadSkiaWeb } = await import('@shopify/react-native-skia/lib/module/web/LoadSkiaWeb');
  await LoadSkiaWeb({ locateFile: () => '/canvaskit.wasm' });
};
