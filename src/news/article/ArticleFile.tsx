/*
 * Shows one file of an article as a video player or as an image, in a frame whose shape is worked
 * out before anything has loaded. The width comes from the window, heightOf turns it into a height
 * within limits, and the two become an aspect ratio that player and image share.
 */
import { useWindowDimensions } from 'react-native';

import { BrandVideoPlayer } from '@/media/video/player/BrandVideoPlayer';
import type { CorvNewsFile } from '@/news/embed/CorvNewsArticle';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const GUTTERS = 32;
const USUAL_RATIO = 0.75;
const MIN_HEIGHT = 160;
const MAX_RATIO = 1.6;

/**
 * The address is a second chance for files whose mimetype doesn't say video: "clip.MP4?x=1"
 * counts, while "clip.mp4.jpg" doesn't, as the ending has to be followed by "?" or by nothing.
 */
const isVideo = ({ mimetype, url }: CorvNewsFile) =>
  mimetype.startsWith('video') || /\.(?:mp4|mov|m4v|webm)(?:\?|$)/i.test(url);

export function heightOf({ width, height }: Pick<CorvNewsFile, 'width' | 'height'>, shownWidth: number) {
  // A size that is missing or 0 falls back to the usual shape, which also keeps a width of 0 out
  // of the division.
  const ratio = width && height ? height / width : USUAL_RATIO;
  // The upper limit is applied last, so it wins over MIN_HEIGHT where a width under 100 makes the
  // two collide. At 328 wide, heights run from 160 to 524.8.
  return Math.min(Math.max(shownWidth * ratio, MIN_HEIGHT), shownWidth * MAX_RATIO);
}

/** A photo or video of an article, as wide as the page. */
export function ArticleFile({ file }: { file: CorvNewsFile }) {
  const width = useWindowDimensions().width - GUTTERS;
  // With a height, Android would take the width from the shape that the player has by itself.
  const frame = [styles.frame, { aspectRatio: width / heightOf(file, width) }];

  return isVideo(file) ? (
    <BrandVideoPlayer
      videoUrl={file.url}
      thumbnailUrl={file.thumbnailUrl}
      resizeMode="contain"
      controls
      paused
      repeat={false}
      hideMuteButton
      style={frame}
    />
  ) : (
    <UIImage source={{ uri: file.url }} standIn="picture" style={frame} />
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', borderRadius: 14, overflow: 'hidden', backgroundColor: P.black },
});
