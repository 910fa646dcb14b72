/*
 * Turns a finished edit into files and into the members to write on the item. A picture is
 * rendered only if there is a source and also a filter or an overlay to put on it. A video then
 * gets a thumbnail and carries its look as data, while a photo gets either the rendered file or
 * its plain source.
 */
import type { SkImage } from '@shopify/react-native-skia';

import { buildLook } from '@/media/editor/looks/Look';
import { renderFilteredImage, saveOverlayPng } from '@/media/editor/render/renderFilteredImage';

import {
  type EditResult,
  type EditableMedia,
  type MediaEdit,
  filterOf,
  isVideoMedia,
  sourceOf,
} from './MediaEdit';

const JPEG = 'image/jpeg';

const unlessEmpty = <Item>(list: Item[]) => (list.length > 0 ? list : undefined);

/** Renders the files of an edit, and answers the members to write on the item. `name` begins a new photo's name. */
export async function applyEdit(
  media: EditableMedia,
  edit: MediaEdit,
  name: string,
  overlay?: SkImage,
): Promise<EditResult> {
  const { params, replacement } = edit;
  const filter = filterOf(params) ?? undefined;
  const source = sourceOf(media, edit);
  // With an overlay alone the look is still built, and is then a neutral one.
  const rendered =
    source && (filter || overlay)
      ? await renderFilteredImage(source, buildLook(params), params.vignette, params.grain, overlay)
      : undefined;
  const common = {
    overlayItems: unlessEmpty(edit.items),
    drawStrokes: unlessEmpty(edit.strokes),
    music: edit.music,
  };

  if (isVideoMedia(media)) {
    return {
      ...common,
      thumbnailUrl: rendered?.path ?? source,
      originalThumbnailUrl: source,
      filter,
      filterParams: filter && params,
      overlayPath: overlay && (await saveOverlayPng(overlay)),
    };
  }

  // `originalPath` stays the unfiltered source, so the next edit does not filter this result
  // again.
  if (rendered)
    return {
      ...common,
      ...rendered,
      type: JPEG,
      fileName: `${name}-${Date.now()}.jpg`,
      originalPath: source,
      filterParams: params,
    };

  // A crop has its own size; the item's size belongs to the picture before it.
  const { width, height } = replacement ?? media;
  return {
    ...common,
    path: source,
    originalPath: source,
    width,
    height,
    type: replacement ? JPEG : (media.type ?? media.mime ?? JPEG),
    fileName: media.fileName ?? media.filename ?? `photo-${Date.now()}.jpg`,
    filterParams: undefined,
  };
}
