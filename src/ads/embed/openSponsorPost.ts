import { promoteFromPost } from '@/ads/manager/PromotePost';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { Post } from '@/social/post/Post';

/** Opens the ads manager, which goes on to a campaign for the post. */
export const openSponsorPost = (post: Post) =>
  navigate(screens.adsManager, { promotePost: promoteFromPost(post) });
