import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import type { Post } from './Post';
import { hasVideoFile } from './postRules';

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

/** The video feed over these posts, from the first one on. */
export function openInVideoFeed(feedPosts: Post[]) {
  navigate(screens.videoFeed, { feedPosts, openedAt: Date.now() });
}

export function openVideoFeed(startPost: Post) {
  if (!hasVideoFile(startPost)) return;
  navigate(extraScreens.buyerHome, { screen: 'Home', params: { startPost, openedAt: Date.now() } });
}
