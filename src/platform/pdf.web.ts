/*
 * Makes a PDF in the browser out of pictures: the HTML is laid out in a frame beside the screen,
 * drawn as one tall sheet, cut into A4 pages and joined. Text therefore ends up as pixels.
 */
import { range } from 'es-toolkit';

import { keepBlob } from '@/platform/browser/fileCache';
import { drawToCanvas, encodeCanvas, nextEvent } from '@/platform/browser/mediaElements';
import { pdfFromJpegs } from '@/platform/browser/pdfFromJpegs';
import { renderElement } from '@/platform/browser/renderElement';
import type { HtmlToPdf } from '@/platform/pdf';

/**
 * 210 by 297 mm at the 96 pixels per inch of CSS, rounded.
 */
const A4_CSS_PIXELS = { width: 794, height: 1123 };
const SCALE = 2;
const PAGE = { width: A4_CSS_PIXELS.width * SCALE, height: A4_CSS_PIXELS.height * SCALE };

async function renderPages(frame: HTMLIFrameElement): Promise<Blob[]> {
  await nextEvent(frame, 'load');
  const root = frame.contentDocument?.documentElement;
  if (!root) throw new Error('The page cannot be laid out');

  // A page 2500 pixels high gives 2500 / 1123 = 2.23, so 3 pages. Stretching the root to 3369 lets
  // the last cut, too, lie wholly within the sheet.
  const count = Math.ceil(root.scrollHeight / A4_CSS_PIXELS.height);
  root.style.height = `${count * A4_CSS_PIXELS.height}px`;
  const sheet = await renderElement(root, 'white', SCALE);
  return Promise.all(
    range(count).map((page) =>
      encodeCanvas(drawToCanvas(sheet, PAGE, { x: 0, y: page * PAGE.height, ...PAGE })),
    ),
  );
}

export const htmlToPdf: HtmlToPdf = async (html, fileName) => {
  const frame = Object.assign(document.createElement('iframe'), { srcdoc: html });
  // Without this the frame's document could not be read from here. Scripts in the HTML stay off,
  // as they are not allowed.
  frame.sandbox.add('allow-same-origin');
  frame.style.cssText = `position: fixed; left: 100vw; border: 0; width: ${A4_CSS_PIXELS.width}px; height: ${A4_CSS_PIXELS.height}px`;
  document.body.append(frame);
  // The frame goes also when rendering fails, but not before the pages are encoded.
  const pages = await renderPages(frame).finally(() => frame.remove());
  return keepBlob(pdfFromJpegs(pages, PAGE), fileName);
};
