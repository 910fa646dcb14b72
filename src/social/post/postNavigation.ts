import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import type { Post } from './Post';
import type { PostFile } from './PostFile';

export function openProfile(userId: string | undefined) {
  if (userId) navigate(screens.profileHubView, { userId });
}

export function openHashtag(name: string) {
  navigate(screens.hashtagScr, { data: { hashTagName: `#${name}` } });
}

export function openPost(postId: string) {
  navigate(screens.PostDetail, { postId });
}

export function openLikers(post: Post) {
  navigate(screens.usersLikedPost, { post });
}

export function openPostPlace({ id, place }: Post) {
  navigate(screens.fennikMap, { lat: place?.lat, lng: place?.lng, place: place?.address, postId: id });
}

/** The video feed over these posts, from the first one on. It plays the tapped video of a post that has several. */
export function openInVideoFeed(feedPosts: Post[], tapped?: PostFile) {
  navigate(screens.videoFeed, { feedPosts, tappedUrl: tapped?.url, openedAt: Date.now() });
}
