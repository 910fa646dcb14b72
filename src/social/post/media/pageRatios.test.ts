/*
 * Checks the ratio that pageShape gives each file of a post, with one table row per case: the
 * files, the edge-to-edge flag and the expected ratios in page order.
 */
import { pageShape } from './pageRatios';

const photo = (aspectedRatio?: string) => ({ mimetype: 'image/jpeg', aspectedRatio });
const video = (aspectedRatio?: string) => ({ mimetype: 'video/mp4', aspectedRatio });

// In the last row 1.78 is cut to 1.25, 0.6 is within the limits, and '0' counts as unmeasured and
// becomes 0.75.
test.each([
  ['a wide photo is cropped', [photo('2')], false, [1.25]],
  ['edge to edge it is not', [photo('2')], true, [2]],
  ['the first photo shapes a carousel', [video('1.78'), photo('0.6')], true, [0.6, 0.6]],
  ['a first photo without a shape', [photo(), photo('1')], false, [0.8, 0.8]],
  ['videos keep their own', [video('1.78'), video('0.6'), video('0')], false, [1.25, 0.6, 0.75]],
])('%s', (_, media, edgeToEdge, ratios) => {
  expect(media.map((file) => pageShape(file, media, edgeToEdge).ratio)).toEqual(ratios);
});
