/*
 * Shows one found post as a grid tile, with its likes on top when it has any.
 */
import { fmtCount } from '@/media/music/musicFormats';
import { TileCount } from '@/social/discover/TileCount';
import { useTileSize } from '@/social/discover/useTileSize';
import type { Post } from '@/social/post/Post';
import { PostTile } from '@/social/profile/grid/PostTile';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { previewOf } from './previewOf';

const HEIGHT_PER_WIDTH = 1.34;

export function PostResultTile({ post, onPress }: { post: Post; onPress: () => void }) {
  const size = useTileSize(HEIGHT_PER_WIDTH);
  // Tile and like count must both read the preview and not `post`: for a locked post it carries no
  // files and 0 likes, so neither the media nor the count gets out.
  const preview = previewOf(post);

  return (
    <View style={size}>
      <PostTile post={preview} textForVideo onPress={onPress} style={styles.tile} />
      {preview.numberOfLikes > 0 && <TileCount icon="heart" count={fmtCount(preview.numberOfLikes)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { flex: 1, marginTop: 0, marginHorizontal: 0, borderWidth: 2, borderColor: P.line, borderRadius: 10 },
});
