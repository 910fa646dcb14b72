/*
 * Draws one post in a sound's grid as a thumbnail, or as its text on a coloured tile, with badges
 * for video and likes. Pressing it opens the post.
 */
import { usePack } from '@/i18n/usePack';
import { cycleAt } from '@/lib/cycleAt';
import type { SoundPost } from '@/media/music/musicApi';
import { fmtCount } from '@/media/music/musicFormats';
import { musicStrings } from '@/media/music/musicStrings';
import { openPost } from '@/social/post/postNavigation';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { MediaBadge } from '@/ui/marks/MediaBadge';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * Each `ink` is the text colour for its `fill`, so change them as a pair. Four tiles over three
 * columns keep a cell from matching the one below it: positions 0 and 3 take different entries.
 */
const TILES = [
  { fill: '#DC001E', ink: P.white },
  { fill: '#FABE00', ink: P.black },
  { fill: '#1A1918', ink: P.white },
  { fill: '#3DBE6A', ink: P.black },
] as const;

export function SoundPostCell({ post, position }: { post: SoundPost; position: number }) {
  const strings = usePack(musicStrings);
  const tile = cycleAt(TILES, position);
  // The tile's colour also lies behind a thumbnail until the image is drawn. A post without likes
  // gets no badge.
  return (
    <Touchable
      accessibilityLabel={post.content ?? strings.soundOpenPost}
      onPress={() => openPost(post.id)}
      style={[styles.cell, { backgroundColor: tile.fill }]}
    >
      {post.thumb ? (
        <UIImage source={{ uri: post.thumb }} style={StyleSheet.absoluteFill} />
      ) : (
        <Text numberOfLines={5} style={[styles.text, { color: tile.ink }]}>
          {post.content ?? '♫'}
        </Text>
      )}
      {post.isVideo && <MediaBadge icon="play" style={styles.play} />}
      {post.likes > 0 && <MediaBadge icon="heart" label={fmtCount(post.likes)} style={styles.likes} />}
    </Touchable>
  );
}

/**
 * A cell 120 wide is about 160 high (120 × 1.33).
 */
const styles = StyleSheet.create({
  cell: { aspectRatio: 1 / 1.33, margin: 1, justifyContent: 'center', overflow: 'hidden' },
  text: { padding: 8, fontFamily: fonts.PoppinsSemiBold, fontSize: 12, textAlign: 'center' },
  play: { top: 6, end: 6 },
  likes: { bottom: 6, start: 6 },
});
