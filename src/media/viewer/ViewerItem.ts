import { isWebUrl } from '@/core/openWebUrl';

/** A chat message, or any record with these fields. */
export interface ViewerItem {
  id: string | number;
  mediaType?: string | null;
  /** A file of this phone that has not been uploaded yet. Never fill it from what someone else sent. */
  localUri?: string | null;
  file?: string | null;
  content?: string | null;
}

export const isVideoItem = (item: ViewerItem) => item.mediaType?.toUpperCase() === 'VIDEO';

/** `file` comes from the sender, who must not be able to point it at this phone's own files. */
export function mediaAddressOf({
  localUri,
  file,
}: Pick<ViewerItem, 'localUri' | 'file'>): string | undefined {
  return localUri || (isWebUrl(file) ? file.trim() : undefined);
}

export function isViewerMedia(item: ViewerItem): boolean {
  return (
    (isVideoItem(item) || item.mediaType?.toUpperCase() === 'IMAGE') && mediaAddressOf(item) !== undefined
  );
}
