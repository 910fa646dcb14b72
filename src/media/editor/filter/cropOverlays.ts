/*
 * Carries overlays over to a photo that has been turned and then cropped. Places are shares of the
 * picture, so they are turned first and then measured against the frame, which lies on the turned
 * picture.
 */
import { clamp } from 'es-toolkit';

import type { Crop } from '@/media/editor/crop/cropFrame';
import type { DrawStroke } from '@/media/editor/overlays/OverlayItem';
import type { Size } from '@/platform/compression';

import type { MediaEdit } from './MediaEdit';

/**
 * Compares the span of the points on each axis, widened by the stroke's width, with the picture's
 * 0 to 1.
 */
const isInside = ({ points, width }: DrawStroke) =>
  [0, 1].every((axis) => {
    const places = points.map((point) => point[axis] ?? 0);
    return Math.min(...places) < 1 + width && Math.max(...places) > -width;
  });

/** Keeps a photo's texts, emoji and strokes on what they mark. `room` is what the photo is shown in. */
export function cropOverlays(
  { items, strokes }: Pick<MediaEdit, 'items' | 'strokes'>,
  { turns, turned, frame }: Crop,
  room: Size,
) {
  // The size before the turns: 400 by 800 after one turn was 800 by 400.
  const before = turns % 2 === 0 ? turned : { width: turned.height, height: turned.width };
  const share = { width: frame.right - frame.left, height: frame.bottom - frame.top };
  const after = { width: turned.width * share.width, height: turned.height * share.height };
  // The zoom that fits a picture into the room. An item's scale grows by as much as the crop is
  // shown larger.
  const zoomOf = ({ width, height }: Size) => Math.min(room.width / width, room.height / height);

  function move(x: number, y: number): [number, number] {
    let place = [x, y] as const;
    // Each pass is a quarter turn clockwise: the top left corner (0, 0) goes to (1, 0), the top
    // right.
    for (let turn = 0; turn < turns; turn += 1) place = [1 - place[1], place[0]];
    return [(place[0] - frame.left) / share.width, (place[1] - frame.top) / share.height];
  }

  return {
    items: items.map((item) => {
      const [x, y] = move(item.x, item.y);
      return {
        ...item,
        // Beyond the edge nobody could reach it again.
        x: clamp(x, 0, 1),
        y: clamp(y, 0, 1),
        scale: (item.scale * zoomOf(after)) / zoomOf(before),
        rotation: item.rotation + (turns * Math.PI) / 2,
      };
    }),
    strokes: strokes
      .map((stroke) => ({
        ...stroke,
        width: (stroke.width * before.width) / after.width,
        points: stroke.points.map(([x, y]) => move(x, y)),
      }))
      // Undo takes back what can be seen.
      .filter(isInside),
  };
}
