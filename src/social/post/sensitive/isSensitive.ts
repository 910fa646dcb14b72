import type { Post } from '@/social/post/Post';

export const isSensitive = (item: { sensitive?: boolean } | null | undefined) => item?.sensitive === true;

export const postHasSensitiveMedia = ({ files, parent, linkPreview }: Post) =>
  [...files, ...(parent?.files ?? []), linkPreview].some(isSensitive);
