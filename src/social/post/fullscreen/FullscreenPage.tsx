/*
 * Shows one photo or video of a post in a box of the file's own shape. The sensitive gate is
 * outermost, with pinching, double taps and the media nested inside it in that order, so the gate
 * stands before all of them. Whether a video is paused and what a double tap does are up to the
 * parent.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { cutText } from '@/lib/cutText';
import { PinchableView } from '@/social/post/media/PinchableView';
import type { Post } from '@/social/post/Post';
import { isPhotoFile, type PostFile } from '@/social/post/PostFile';
import { postStrings } from '@/social/post/postStrings';
import { SensitiveGate } from '@/social/post/sensitive/SensitiveGate';
import { DoubleTouchableOpacity } from '@/ui/buttons/DoubleTouchableOpacity';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';

import { VideoComponent } from './VideoComponent';

/**
 * Width over height: a box 300 wide becomes 400 high.
 */
const DEFAULT_RATIO = 0.75;
const CAST_SUBTITLE_LENGTH = 120;

interface Props {
  post: Post;
  file: PostFile;
  /**
   * Counted from 0 among all the post's files, videos included. The label adds one, so index 0 of
   * three files gives position 1 and count 3.
   */
  index: number;
  paused: boolean;
  onDoubleTap: () => void;
}

export function FullscreenPage({ post, file, index, paused, onDoubleTap }: Props) {
  const strings = usePack(postStrings);
  const isPhoto = isPhotoFile(file);
  // When there is no username, the cast title stays empty instead of becoming a lone @.
  const username = post.createByUser?.username;

  // Number also takes a ratio given as text, such as "1.5". A missing or unreadable one gives NaN,
  // and that or a zero falls back to the default. For a video the gate gets the thumbnail as its
  // preview, since the file's own address is not a picture.
  return (
    <View style={{ aspectRatio: Number(file.aspectedRatio) || DEFAULT_RATIO }}>
      <SensitiveGate
        sensitive={file.sensitive}
        mediaKey={file.url}
        preview={isPhoto ? file.url : file.thumbnailUrl}
        style={styles.fill}
      >
        <PinchableView style={styles.fill}>
          <DoubleTouchableOpacity
            role="none"
            accessible={false}
            tabIndex={-1}
            pressedOpacity={1}
            onDoublePress={onDoubleTap}
            style={styles.fill}
          >
            {isPhoto ? (
              <UIImage
                source={{ uri: file.url }}
                label={fill(strings.photoOf, { position: index + 1, count: post.files.length })}
                style={styles.fill}
              />
            ) : (
              <VideoComponent
                file={file}
                paused={paused}
                castTitle={username && `@${username}`}
                castSubtitle={cutText(post.content, CAST_SUBTITLE_LENGTH)}
              />
            )}
          </DoubleTouchableOpacity>
        </PinchableView>
      </SensitiveGate>
    </View>
  );
}

/**
 * Each layer has to fill its parent, because only the outer box sets a shape.
 */
const styles = StyleSheet.create({ fill: { flex: 1 } });
