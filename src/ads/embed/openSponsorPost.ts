import { plainMentions } from '@/core/format/mentions';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { Post } from '@/social/post/Post';

const MAX_MEDIA = 10;

/** Opens the ads manager with a draft that promotes the post. @provisional */
export function openSponsorPost({ id, content, files }: Post) {
  const media = files
    .slice(0, MAX_MEDIA)
    .map(({ url, mimetype, thumbnailUrl }) => ({ url, mimetype, thumbnailUrl }));
  navigate(screens.adsManager, { promotePost: { id, text: plainMentions(content), media } });
}
