/*
 * Draws one post as a tile for the profile grids. The first file decides the picture and the video
 * badge, and `face` picks a lock, a picture, a black area or the post's text. The face lies in a
 * touchable inside the gate for sensitive media, while the badges are laid over both. Size and
 * shape come from the caller's `style`.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { plainText } from '@/core/format/mentions';
import { usePack } from '@/i18n/usePack';
import type { Post } from '@/social/post/Post';
import { isLocked } from '@/social/post/postRules';
import { SensitiveGate } from '@/social/post/sensitive/SensitiveGate';
import { profileStrings } from '@/social/profile/profileStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { isVideoFile, tilePicture } from './tileMedia';

type TileMark = 'repeat' | 'play' | 'copy';

interface Props {
  post: Post;
  /** The badges in the top corners. A video is marked by itself. */
  startMark?: TileMark;
  /**
   * Gives way to the play mark when the first file is a video.
   */
  endMark?: TileMark;
  /** A video without a picture shows its text instead of a black tile. */
  textForVideo?: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
}

export function PostTile({ post, startMark, endMark, textForVideo, onPress, style }: Props) {
  const strings = usePack(profileStrings);
  // A text post has no files, so `file` may be undefined from here on.
  const [file] = post.files;
  const picture = tilePicture(file);
  const isVideo = isVideoFile(file);
  // A post without words of its own falls back to those of its parent. The text also serves as the
  // accessibility label, even where a picture is shown.
  const text = plainText(post.content || post.parent?.content).trim();

  // The order matters. The lock comes first, so a locked post never shows its picture or text
  // here, and a picture wins over the text.
  function face() {
    if (isLocked(post))
      return (
        <View style={styles.yellow}>
          <Icon name="lock" size={26} color={P.onYellow} />
        </View>
      );
    if (picture) return <UIImage source={{ uri: picture }} standIn="picture" style={styles.fill} />;
    // Reached only without a picture. With `textForVideo` such a video falls through to the text,
    // or to '…' if it has none.
    if (isVideo && !textForVideo) return <View style={styles.black} />;
    return (
      <View style={styles.yellow}>
        <Text numberOfLines={5} style={styles.text}>
          {text || '…'}
        </Text>
      </View>
    );
  }

  // A locked post shows nothing but the lock, so it needs no gate even if its file is sensitive.
  // The badges lie outside the gate and let touches through to the tile below.
  return (
    <View style={[styles.tile, style]}>
      <SensitiveGate
        compact
        sensitive={file?.sensitive && !isLocked(post)}
        mediaKey={file?.url}
        preview={picture}
        style={styles.fill}
      >
        <Touchable
          accessibilityLabel={isLocked(post) ? strings.lockedPost : text || strings.openPost}
          pressedOpacity={0.85}
          onPress={onPress}
          style={styles.fill}
        >
          {face()}
        </Touchable>
      </SensitiveGate>
      <Badge mark={startMark} style={styles.start} />
      <Badge mark={isVideo ? 'play' : endMark} style={styles.end} />
    </View>
  );
}

/**
 * Draws nothing without a mark, so the tile can place both badges unconditionally.
 */
function Badge({ mark, style }: { mark: TileMark | undefined; style: StyleProp<ViewStyle> }) {
  if (!mark) return null;
  return (
    <View style={[styles.badge, style]}>
      <Icon name={mark} size={12} color={P.white} />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { marginTop: 2, marginHorizontal: 1, overflow: 'hidden', backgroundColor: P.surfaceAlt },
  fill: { flex: 1 },
  black: { flex: 1, backgroundColor: P.black },
  yellow: { flex: 1, padding: 8, alignItems: 'center', justifyContent: 'center', backgroundColor: P.yellow },
  text: {
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 12,
    lineHeight: 16,
    color: P.onYellow,
    textAlign: 'center',
  },
  badge: {
    position: 'absolute',
    top: 6,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.55)',
    pointerEvents: 'none',
  },
  start: { start: 6 },
  end: { end: 6 },
});
