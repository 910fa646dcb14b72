import { useEffect, type ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Gradient } from '@/ui/Gradient';
import { StatusBar, StyleSheet, useIsCovered } from '@/ui/primitives';

import { ChromeFade } from './ChromeFade';
import { StoryBars } from './StoryBars';
import type { Playback } from './usePlayback';

const SCRIM = ['rgba(0,0,0,0.6)', 'rgba(0,0,0,0)'] as const;

interface Props {
  playback: Playback;
  hidden?: boolean;
  /** At both sides, where the story is narrower than the screen. */
  margin?: number;
  children: ReactNode;
}

/** The bars and a header, on a shade that keeps them readable over any picture. */
export function StoryTop({ playback, hidden = false, margin = 0, children }: Props) {
  const insets = useSafeAreaInsets();
  const isCovered = useIsCovered();
  const { setCovered } = playback;
  useEffect(() => setCovered(isCovered), [isCovered, setCovered]);

  return (
    <ChromeFade hidden={hidden} style={styles.top}>
      <StatusBar barStyle="light-content" />
      <Gradient colors={SCRIM} style={{ paddingTop: insets.top, paddingHorizontal: margin }}>
        <StoryBars playback={playback} />
        {children}
      </Gradient>
    </ChromeFade>
  );
}

const styles = StyleSheet.create({ top: { position: 'absolute', top: 0, start: 0, end: 0 } });
