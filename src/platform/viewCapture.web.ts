/*
 * Renders a mounted element to a canvas and answers with the uri under which that canvas is kept.
 */
import { drawToCanvas, keepCanvas } from '@/platform/browser/mediaElements';
import { renderElement } from '@/platform/browser/renderElement';
import type { CaptureView } from '@/platform/viewCapture';

export const captureView: CaptureView = async (view, { format = 'png', quality = 1, size } = {}) => {
  if (!(view instanceof HTMLElement)) throw new Error('The view is not mounted');
  // A view 360 wide that is wanted 1080 wide is rendered at a scale of 3.
  const canvas = await renderElement(view, null, size ? size.width / view.offsetWidth : devicePixelRatio);
  return (await keepCanvas(size ? drawToCanvas(canvas, size) : canvas, format, quality)).uri;
};
