/*
 * Shows a post's files as a pager of slides that all share one ratio, taken from the first file.
 * The pager reports the slide it moved to, and that index decides which video may play. Pinching a
 * photo raises the pager for as long as the pinch lasts. A double press on a slide passes the like
 * to the owner and may put a heart over the strip.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { HeartBurst } from '@/social/post/media/HeartBurst';
import { MediaPager } from '@/social/post/media/MediaPager';
import { stripRatio } from '@/social/post/media/pageRatios';
import { PhotoPage } from '@/social/post/media/PhotoPage';
import { VideoPage } from '@/social/post/media/VideoPage';
import type { Post } from '@/social/post/Post';
import { openInVideoFeed } from '@/social/post/postNavigation';
import { postStrings } from '@/social/post/postStrings';
import { isVideoFile } from '@/social/profile/grid/tileMedia';

interface Props {
  post: Post;
  isPaused: boolean;
  onDoublePress: () => void;
}

/** The older card's media strip. Here whatever is no video, such as a document, is drawn as a photo. */
export function FileViewer({ post, isPaused, onDoublePress }: Props) {
  const strings = usePack(postStrings);
  const [slide, setSlide] = useState(0);
  const [isPinched, setPinched] = useState(false);
  const [hasHeart, setHasHeart] = useState(false);
  const { files } = post;
  if (files.length === 0) return null;

  // The first file sets the height for the whole strip, but never narrower than 0.75: a first file
  // of 0.6 gives 0.75, one of 1.78 stays 1.78.
  const ratio = stripRatio(files);
  // Keeps the index valid when the post loses files: with slide 2 remembered and two files left,
  // slide 1 is shown.
  const shownSlide = Math.min(slide, files.length - 1);

  function like() {
    // The heart appears only when the press turns the like on, as alreadyLiked still holds the
    // state before it. On a liked post this sets false, which also removes a heart that is still
    // showing.
    setHasHeart(!post.alreadyLiked);
    onDoublePress();
  }

  function renderSlide(place: number) {
    // A place beyond the list draws nothing instead of failing on a missing file.
    const file = files[place];
    if (!file) return null;
    return isVideoFile(file) ? (
      <VideoPage
        file={file}
        videoId={`${post.id}-${place}`}
        ratio={ratio}
        isPlaying={!isPaused && place === shownSlide}
        mixWithOthers
        onPress={() => openInVideoFeed([post], file)}
        onDoublePress={like}
      />
    ) : (
      <PhotoPage
        file={file}
        shape={{ ratio, isGuess: false }}
        label={fill(strings.photoOf, { position: place + 1, count: files.length })}
        onPinchChange={setPinched}
        onDoublePress={like}
      />
    );
  }

  return (
    <MediaPager
      count={files.length}
      index={shownSlide}
      onIndexChange={setSlide}
      renderPage={renderSlide}
      showDots
      isRaised={isPinched}
    >
      {hasHeart && <HeartBurst lingers onEnd={() => setHasHeart(false)} />}
    </MediaPager>
  );
}
