import type { MediaFilter } from '@/core/media/MediaFilter';
import type { PickedMedia } from '@/core/media/PickedMedia';
import type { PostMusic } from '@/core/media/PostMusic';
import { DEFAULT_FILTER, type FilterParams, buildMatrix } from '@/media/editor/looks/FilterParams';
import { buildLook, isNeutralLook } from '@/media/editor/looks/Look';
import type { LookPreset } from '@/media/editor/looks/LookPreset';
import type { DrawStroke, OverlayItem } from '@/media/editor/overlays/OverlayItem';
import type { ImageFile } from '@/platform/compression';

/** What the editor reads of a picked item. The pickers of different screens name some members differently. */
export interface EditableMedia extends Omit<Partial<PickedMedia>, 'mediaType'> {
  mediaType?: 'image' | 'photo' | 'video';
  mime?: string;
}

/** The members that an edit writes. One that is given as `undefined` is to be cleared. */
export type EditResult = Omit<Partial<PickedMedia>, 'mediaType'>;

export interface MediaEdit {
  params: FilterParams;
  items: OverlayItem[];
  strokes: DrawStroke[];
  music?: PostMusic;
  /** A crop, which takes the place of the photo's source. */
  replacement?: ImageFile;
}

export const startEdit = (media: EditableMedia): MediaEdit => ({
  params: media.filterParams ?? DEFAULT_FILTER,
  items: media.overlayItems ?? [],
  strokes: media.drawStrokes ?? [],
  music: media.music,
});

export const isVideoMedia = ({ mediaType }: EditableMedia) => mediaType === 'video';

export const hasOverlay = ({ items, strokes }: MediaEdit) => items.length + strokes.length > 0;

/** The unfiltered picture, so that no look is ever laid over another. */
export function sourceOf(media: EditableMedia, { replacement }: MediaEdit): string | undefined {
  if (isVideoMedia(media)) return media.originalThumbnailUrl ?? media.thumbnailUrl;
  return replacement?.uri ?? media.originalPath ?? media.path ?? media.url;
}

/** Null when the settings change nothing. */
export function filterOf(params: FilterParams): MediaFilter | null {
  const { vignette, grain } = params;
  const look = buildLook(params);
  if (isNeutralLook(look) && Math.max(vignette, grain) < 0.01) return null;
  return { matrix: buildMatrix(params, look.m), vignette, look, grain };
}

/** A look brings its own vignette and grain, and leaves the other adjustments as they are. */
export const withPreset = (
  params: FilterParams,
  { id, vignette = 0, grain = 0 }: LookPreset,
): FilterParams => ({ ...params, preset: id, intensity: 1, vignette, grain });
