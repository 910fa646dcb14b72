/*
 * Draws one tile of the explore wall: a picture, or the post's text on a coloured ground, with a
 * silent video on top while it may play. The grid decides through `mayPlay` whether this tile's
 * turn has come, and the tile adds conditions of its own. Picture and video sit inside the
 * sensitive gate, the play count outside it.
 */
import { compactCount } from '@/core/format/compactCount';
import { plainText } from '@/core/format/mentions';
import { usePack } from '@/i18n/usePack';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { discoverStrings } from '@/social/discover/discoverStrings';
import { TileCount } from '@/social/discover/TileCount';
import { useTileSize } from '@/social/discover/useTileSize';
import { SensitiveGate } from '@/social/post/sensitive/SensitiveGate';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { hasVideo, pictureOf, type ExploreItem } from './ExploreItem';

const HEIGHT_PER_WIDTH = 1.4;
const TEXT_FILLS = ['#DC001E', '#FABE00', '#1A1918', '#3DBE6A'];
/**
 * The place of the yellow in `TEXT_FILLS`, the one fill that takes black text. It has to move
 * along if that list is reordered.
 */
const YELLOW_FILL = 1;

interface Props {
  item: ExploreItem;
  index: number;
  /**
   * Permission only: a player also needs a video with a `url` and a post that isn't marked
   * sensitive.
   */
  mayPlay: boolean;
  onPress: (postId: string) => void;
}

export function ExploreTile({ item, index, mayPlay, onPress }: Props) {
  const strings = usePack(discoverStrings);
  const size = useTileSize(HEIGHT_PER_WIDTH);
  const { url, sensitive } = item.file;
  const picture = pictureOf(item);
  const isVideo = hasVideo(item);
  // Serves as the spoken label and as the face of a tile without a picture. If it is empty, the
  // label falls back to a fixed text.
  const text = plainText(item.content);

  // The video lies over the picture instead of replacing it, so the picture is still there when
  // the player is taken away. With 0 views the badge shows its glyph without a number.
  return (
    <View style={[styles.tile, size]}>
      <SensitiveGate compact sensitive={sensitive} mediaKey={url} preview={picture} style={styles.fill}>
        <Touchable
          accessibilityLabel={text || strings.exploreOpenVideo}
          pressedOpacity={0.85}
          onPress={() => onPress(item.id)}
          style={styles.fill}
        >
          {picture ? (
            <UIImage source={{ uri: picture }} style={styles.fill} />
          ) : (
            <TextFace text={text} index={index} />
          )}
          {isVideo && url && mayPlay && !sensitive ? (
            <VideoPlayer uri={url} muted loop mixWithOthers shortBuffer style={styles.video} />
          ) : null}
        </Touchable>
      </SensitiveGate>
      {isVideo && <TileCount icon="play" count={item.views > 0 ? compactCount(item.views) : undefined} />}
    </View>
  );
}

function TextFace({ text, index }: { text: string; index: number }) {
  // The fills repeat by position: index 5 gives 5 % 4 = 1, yellow with black text, and index 6
  // gives 2, with white text.
  const fill = index % TEXT_FILLS.length;
  return (
    <View style={[styles.text, { backgroundColor: TEXT_FILLS[fill] }]}>
      <Typography variant="caption" color={fill === YELLOW_FILL ? 'black' : 'white'} numberOfLines={5}>
        {text}
      </Typography>
    </View>
  );
}

/**
 * The video lets touches through to the `Touchable` around it, so a press on a playing tile still
 * opens the post.
 */
const styles = StyleSheet.create({
  tile: { overflow: 'hidden', borderRadius: 10, backgroundColor: P.surfaceAlt },
  fill: { flex: 1 },
  video: { position: 'absolute', width: '100%', height: '100%', pointerEvents: 'none' },
  text: { flex: 1, padding: 10, justifyContent: 'center' },
});
