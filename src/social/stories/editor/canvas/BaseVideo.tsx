import { useIsFocused } from '@react-navigation/native';
import { GestureDetector, useTapGesture } from 'react-native-gesture-handler';

import { files } from '@/platform/files';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import type { VideoPlayerProps } from '@/platform/video/VideoPlayerProps';
import { StyleSheet, View } from '@/ui/primitives';

interface Props extends Pick<VideoPlayerProps, 'uri' | 'muted' | 'onLoad'> {
  onTap: () => void;
}

export function BaseVideo({ uri, onTap, ...player }: Props) {
  const isFocused = useIsFocused();
  const tap = useTapGesture({ runOnJS: true, onActivate: () => onTap() });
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
