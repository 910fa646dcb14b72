/*
 * Draws a post as a square tile. A tap opens the comments of that one post, without the posts
 * around it.
 */
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { Post } from '@/social/post/Post';
import { StyleSheet } from '@/ui/primitives';

import { PostTile } from './PostTile';

export function FavCell({ item }: { item: Post }) {
  return <PostTile post={item} onPress={() => navigate(screens.comments, { item })} style={styles.square} />;
}

const styles = StyleSheet.create({ square: { aspectRatio: 1 } });
