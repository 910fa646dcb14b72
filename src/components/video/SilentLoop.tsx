/*
 * Plays a muted, looping video over its still picture while the frame overlaps the window and the
 * screen has focus. The player is unmounted otherwise, which leaves the still showing.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type StyleProp, useWindowDimensions, type ViewInstance, type ViewStyle } from 'react-native';

import { useInterval } from '@/lib/useInterval';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { StyleSheet, View } from '@/ui/primitives';

import { VideoStill } from './VideoStill';

const LOOK_EVERY_MS = 400;

/** A video in a list, which plays without sound, and only while it is in sight. */
export function SilentLoop({ uri, style }: { uri: string; style?: StyleProp<ViewStyle> }) {
  const frame = useRef<ViewInstance>(null);
  const window = useWindowDimensions();
  const isFocused = useIsFocused();
  const [isInSight, setInSight] = useState(false);

  // Touching an edge does not count: in a window 800 high, a top at 800 is out of sight, while a
  // frame 200 high with its top at -199 is still in.
  const look = () =>
    frame.current?.measureInWindow((x, y, width, height) =>
      setInSight(x < window.width && x + width > 0 && y < window.height && y + height > 0),
    );
  // Scrolling moves the frame without a new layout, so `onLayout` alone would miss it. `isInSight`
  // may be stale without focus, hence the second check when drawing.
  useInterval(look, isFocused ? LOOK_EVERY_MS : null);

  return (
    <View ref={frame} onLayout={look} style={[styles.frame, style]}>
      <VideoStill uri={uri} style={StyleSheet.absoluteFill} />
      {isInSight && isFocused && (
        <VideoPlayer loop muted mixWithOthers shortBuffer uri={uri} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
