import { useState } from 'react';
import type { StyleProp, ViewInstance, ViewStyle } from 'react-native';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { firstVideoIndex } from '@/media/video/hasVideo';
import { isPhotoFile, type PostFile } from '@/social/post/PostFile';
import { postStrings } from '@/social/post/postStrings';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { FullImageViewer } from './FullImageViewer';
import { HeartBurst } from './HeartBurst';
import { MediaPager } from './MediaPager';
import { pageShape } from './pageRatios';
import { PhotoPage } from './PhotoPage';
import { VideoPage } from './VideoPage';
import type { ViewerActions } from './ViewerActionRow';

interface Props extends Omit<ViewerActions, 'onLike'> {
  media: readonly PostFile[];
  postId: string;
  /** The post is the one in view, so the video of the shown page may play. */
  shouldPlay?: boolean;
  controls?: boolean;
  edgeToEdge?: boolean;
  disablePinchable?: boolean;
  /** A tap on a video. */
  onPressMedia?: (file: PostFile) => void;
  /** A tap on the photo of a post that has only one. Without it, the viewer opens. */
  onImagePress?: () => void;
  /** A double tap, or the viewer's like button. */
  onPressLike?: () => void;
  onViewFullImage?: (file: PostFile, view: ViewInstance | null) => void;
  /** Opens the viewer at a photo, where a list may hand the row to another post meanwhile. */
  onViewPhoto?: (photo: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** The photos and videos of a post. A recycled row that gets another post starts on its first page. */
export function MediaComponent(props: Props) {
  return props.media.length > 0 ? <Carousel key={props.postId} {...props} /> : null;
}

function Carousel({
  media,
  postId,
  shouldPlay = false,
  controls,
  edgeToEdge = false,
  disablePinchable,
  onPressMedia,
  onImagePress,
  onPressLike,
  onViewFullImage,
  onViewPhoto,
  style,
  ...viewerActions
}: Props) {
  const strings = usePack(postStrings);
  const [page, setPage] = useState(0);
  const [isPinched, setPinched] = useState(false);
  const [burst, setBurst] = useState(0);
  const [viewedPhoto, setViewedPhoto] = useState<number>();
  const photos = media.filter(isPhotoFile);
  // An edit can take away the page that was shown.
  const shownPage = Math.min(page, media.length - 1);
  const viewPhoto = onViewPhoto ?? setViewedPhoto;
  const startBurst = () => setBurst(burst + 1);

  function endBurst() {
    setBurst(0);
    onPressLike?.();
  }

  function renderPage(place: number) {
    const file = media[place];
    if (!file) return null;
    const shape = pageShape(file, media, edgeToEdge);
    if (Math.abs(place - shownPage) > 1) return <View style={{ aspectRatio: shape.ratio }} />;

    return isPhotoFile(file) ? (
      <PhotoPage
        key={file.url}
        file={file}
        shape={shape}
        label={fill(strings.photoOf, { position: place + 1, count: media.length })}
        disablePinchable={disablePinchable}
        onPinchChange={setPinched}
        onPress={photos.length === 1 && onImagePress ? onImagePress : () => viewPhoto(photos.indexOf(file))}
        onDoublePress={startBurst}
        onViewFullImage={onViewFullImage}
      />
    ) : (
      <VideoPage
        file={file}
        videoId={`${postId}-${place}`}
        ratio={shape.ratio}
        isPlaying={shouldPlay && place === shownPage}
        controls={controls}
        subtitlesPostId={place === firstVideoIndex(media) ? postId : undefined}
        onPress={() => onPressMedia?.(file)}
        onDoublePress={startBurst}
      />
    );
  }

  return (
    <>
      <MediaPager
        count={media.length}
        index={shownPage}
        onIndexChange={setPage}
        renderPage={renderPage}
        isRaised={isPinched}
        style={[styles.frame, !edgeToEdge && styles.inset, style]}
      >
        {burst > 0 && <HeartBurst key={burst} onEnd={endBurst} />}
      </MediaPager>
      <FullImageViewer
        {...viewerActions}
        photos={photos}
        index={viewedPhoto}
        onLike={onPressLike}
        onClose={() => setViewedPhoto(undefined)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  frame: { backgroundColor: P.surface },
  inset: { marginHorizontal: 8, borderRadius: 12 },
});
