/*
 * Shows a post's files in a pager, one to a page, and draws only the page in view and its direct
 * neighbours. The page state decides what is drawn, which video may play and what the counter
 * says. A photo's place among the photos alone drives the zoom viewer. A double press on a photo
 * or a video starts the heart here and then tells the parent, which decides whether it counts as a
 * like.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { firstVideoIndex } from '@/media/video/hasVideo';
import { FullImageViewer } from '@/social/post/media/FullImageViewer';
import { HeartBurst } from '@/social/post/media/HeartBurst';
import { MediaPager } from '@/social/post/media/MediaPager';
import { VideoPage } from '@/social/post/media/VideoPage';
import type { Post } from '@/social/post/Post';
import { isPhotoFile } from '@/social/post/PostFile';
import { postStrings } from '@/social/post/postStrings';
import { SensitiveGate } from '@/social/post/sensitive/SensitiveGate';
import { SUBTITLES_END_INSET } from '@/social/video/overVideo';
import { DoubleTouchableOpacity } from '@/ui/buttons/DoubleTouchableOpacity';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

interface Props {
  post: Post;
  /**
   * Gates playback: while false, no video of this post plays, whichever page is in view.
   */
  active: boolean;
  /**
   * Height at the bottom of the window that the media must leave free.
   */
  bottomInset: number;
  /** How far above the media's lower edge nothing lies over them. */
  subtitlesBottom: number;
  onDoublePress: () => void;
}

/** A post's photos and videos, each as large as the page. A tap on a photo opens it for zooming. */
export function FullScreenMedia({
  post: { id, files },
  active,
  bottomInset,
  subtitlesBottom,
  onDoublePress,
}: Props) {
  const strings = usePack(postStrings);
  const { top } = useSafeAreaInsets();
  const window = useWindowDimensions();
  const [page, setPage] = useState(0);
  const [isBursting, setBursting] = useState(false);
  // Undefined means that no photo is open. The first photo has index 0, so a check for truth would
  // miss it.
  const [viewedPhoto, setViewedPhoto] = useState<number>();
  // With a window of 400 by 800 and an inset of 80, each file gets 400 by 720, and a video gets a
  // ratio of about 0.56.
  const frame = { width: window.width, height: window.height - bottomInset };
  // The viewer counts photos only, so its index is a place in this list and not in files. For a
  // photo, a video and a photo, a tap on the third file opens index 1.
  const photos = files.filter(isPhotoFile);

  // The heart shows even when the post is already liked. A double press while it is still showing
  // mounts no second heart, but the parent is told again.
  function burst() {
    setBursting(true);
    onDoublePress();
  }

  function renderPage(place: number) {
    const file = files[place];
    // On page 2 only places 1, 2 and 3 are drawn, so a neighbour is ready before a swipe reaches
    // it and a long post does not hold all its media at once.
    if (!file || Math.abs(place - page) > 1) return null;

    // A neighbouring video is mounted but does not play, as its place differs from the page. The
    // place is part of videoId, which keeps two videos of one post apart. Only the first video is
    // given the post's id for subtitles.
    return isPhotoFile(file) ? (
      <SensitiveGate sensitive={file.sensitive} preview={file.url} style={frame}>
        <DoubleTouchableOpacity
          accessibilityLabel={fill(strings.photoOf, { position: place + 1, count: files.length })}
          onPress={() => setViewedPhoto(photos.indexOf(file))}
          onDoublePress={burst}
        >
          <UIImage source={{ uri: file.url }} contentFit="contain" style={[frame, styles.photo]} />
        </DoubleTouchableOpacity>
      </SensitiveGate>
    ) : (
      <VideoPage
        file={file}
        videoId={`detail-${id}-${place}`}
        ratio={frame.width / frame.height}
        isPlaying={active && place === page}
        subtitlesPostId={place === firstVideoIndex(files) ? id : undefined}
        subtitlesBottom={subtitlesBottom}
        subtitlesRightInset={SUBTITLES_END_INSET}
        onDoublePress={burst}
      />
    );
  }

  return (
    <>
      <MediaPager
        count={files.length}
        index={page}
        onIndexChange={setPage}
        renderPage={renderPage}
        showDots={false}
      >
        {isBursting && <HeartBurst onEnd={() => setBursting(false)} />}
      </MediaPager>
      {files.length > 1 && (
        <Typography variant="mono" color="white" style={[styles.counter, { top: top + 16 }]}>
          {`${page + 1}/${files.length}`}
        </Typography>
      )}
      <FullImageViewer photos={photos} index={viewedPhoto} onClose={() => setViewedPhoto(undefined)} />
    </>
  );
}

const styles = StyleSheet.create({
  photo: { backgroundColor: P.black },
  counter: {
    position: 'absolute',
    end: 14,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: withAlpha(P.black, 0.6),
  },
});
