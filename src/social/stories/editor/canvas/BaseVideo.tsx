/*
 * Loops the story's video over the whole canvas and leaves its taps to the gesture it is given.
 */
import { useIsFocused } from '@react-navigation/native';
import { GestureDetector, type TapGesture } from 'react-native-gesture-handler';

import { files } from '@/platform/files';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import type { VideoPlayerProps } from '@/platform/video/VideoPlayerProps';
import { StyleSheet, View } from '@/ui/primitives';

interface Props extends Pick<VideoPlayerProps, 'uri' | 'muted' | 'onLoad'> {
  tap: TapGesture;
}

export function BaseVideo({ uri, tap, ...player }: Props) {
  // A screen covered by another one can stay mounted, so without this pause the video would play
  // on behind it.
  const isFocused = useIsFocused();
  return (
    <GestureDetector gesture={tap}>
      <View collapsable={false} style={StyleSheet.absoluteFill}>
        <VideoPlayer
          {...player}
          uri={files.toUri(uri)}
          contentFit="contain"
          loop
          paused={!isFocused}
          style={StyleSheet.absoluteFill}
        />
      </View>
    </GestureDetector>
  );
}
