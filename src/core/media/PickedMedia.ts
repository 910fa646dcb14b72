import type { MediaFile } from '@/core/upload/MediaFile';
import type { FilterParams } from '@/media/editor/looks/FilterParams';
import type { DrawStroke, OverlayItem } from '@/media/editor/overlays/OverlayItem';

/** A local photo or video on its way to an upload. One that has a `url` is on the server already. */
export interface PickedMedia extends Partial<MediaFile> {
  /** The MIME type. */
  type: string;
  path: string;
  mediaType: 'image' | 'video';
  fileName?: string;
  /** A video's poster, as a local picture until the upload. */
  thumbnailUrl?: string;
  width?: number;
  height?: number;
  /** A video's length in seconds. */
  duration?: number;
  /** In bytes. */
  size?: number;
  /** A film that was taken just now: the phone's gallery has no copy. */
  isOnlyHere?: boolean;
  /** The composer's preview has compressed this video already. */
  compressed?: boolean;
  /** A video's drawing and stickers, as a local PNG. */
  overlayPath?: string;
  /** The overlay of a stored video is already part of it. */
  branded?: boolean;
  aiVideoJobId?: string | number;
  /** The media editor keeps these to edit the item again. They are never uploaded. */
  originalPath?: string;
  originalThumbnailUrl?: string;
  filterParams?: FilterParams;
  overlayItems?: OverlayItem[];
  drawStrokes?: DrawStroke[];
}
