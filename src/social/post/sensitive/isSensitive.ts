import type { Post } from '@/social/post/Post';

export const isSensitive = (item: { sensitive?: boolean } | null | undefined) => item?.sensitive === true;

/** @public Cards ask file by file instead. */
export const postHasSensitiveMedia = ({ files, parent, linkPreview }: Post) =>
  [...files, ...(parent?.files ?? []), linkPreview].some(isSensitive);
