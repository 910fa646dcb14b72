import { useEffect, useEffectEvent, useState } from 'react';

import { VideoPlayer } from '@/platform/video/VideoPlayer';
import type { VideoPlayerProps } from '@/platform/video/VideoPlayerProps';
import type { StoryFile } from '@/social/stories/StoryItem';
import { CachedImage } from '@/ui/images/CachedImage';
import { StyleSheet } from '@/ui/primitives';

import { StoryMusic } from './StoryMusic';
import { storySound } from './storySound';

interface PictureProps {
  uri: string | undefined;
  contentFit?: 'contain' | 'cover';
  /** It has loaded or failed, or there is nothing to load. */
  onSettled?: () => void;
}

export function StoryPicture({ uri, contentFit = 'contain', onSettled }: PictureProps) {
  const settle = useEffectEvent(() => onSettled?.());
  useEffect(() => {
    if (!uri) settle();
  }, [uri]);

  return uri ? (
    <CachedImage
      source={{ uri }}
      accessibilityLabel=""
      cachePolicy="memory-disk"
      priority="high"
      contentFit={contentFit}
      onLoad={() => onSettled?.()}
      onError={() => onSettled?.()}
      style={StyleSheet.absoluteFill}
    />
  ) : null;
}

interface VideoProps extends Pick<VideoPlayerProps, 'loop' | 'onLoad' | 'onProgress' | 'onEnd'> {
  file: StoryFile;
  paused: boolean;
}

/**
 * A story's video with its music, and with its texts and drawing until the server has burnt them in. The poster covers
 * it until the first frame is ready.
 */
export function VideoComponent({ file, paused, ...player }: VideoProps) {
  const [hasFrame, setHasFrame] = useState(false);
  const { videoVolume, track } = storySound(file);
  return (
    <>
      <VideoPlayer
        {...player}
        uri={file.url}
        contentFit="contain"
        shortBuffer
        paused={paused}
        volume={videoVolume}
        muted={videoVolume === 0}
        mixWithOthers={Boolean(track)}
        onFirstFrame={() => setHasFrame(true)}
        style={StyleSheet.absoluteFill}
      />
      {!file.branded && <StoryPicture uri={file.overlayUrl} />}
      {!hasFrame && <StoryPicture uri={file.thumbnailUrl} />}
      {track && <StoryMusic {...track} paused={paused} />}
    </>
  );
}
