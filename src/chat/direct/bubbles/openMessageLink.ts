import { parseSharedPostIdFromUrl } from '@/core/links/parseLinks';
import { Link } from '@/core/links/shareLinks';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { openPreviewLink } from '@/social/post/links/openPreviewLink';

const SHARED_POST = `${Link.BaseLink}/${Link.post}=`;

/** A shared post opens with its comments, and any other address as in every chat. */
export function openMessageLink(url: string): void {
  const postId = url.startsWith(SHARED_POST) && parseSharedPostIdFromUrl(url);
  if (postId) navigate(screens.comments, { item: { id: postId } });
  else openPreviewLink({ url });
}
