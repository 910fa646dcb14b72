/*
 * Draws the current subtitle line over a video, with a button that turns subtitles on and off. The
 * parent keeps the time: it calls `onTime` through the ref, which looks up the cue for that
 * second. The cues come from a cache that is asked to load once the video plays. While they are
 * being prepared, the owner of the post sees a notice instead, and polling goes on as long as the
 * video plays.
 */
import { useEffect, useImperativeHandle, useState, type Ref } from 'react';

import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { CcMark } from './CcMark';
import { findCue } from './findCue';
import { isPreparing, NO_SUBTITLES } from './PostSubtitles';
import { loadSubtitles, useKnownSubtitles } from './subtitlesApi';
import { useSubtitlesEnabled } from './subtitlesPref';
import { subtitleStrings } from './subtitleStrings';
import { useSubtitlesPolling } from './useSubtitlesPolling';

const POLL_MS = 15_000;
/**
 * Kept free at the start of the line, and at its end too unless `rightInset` says otherwise.
 */
const SIDE_INSET = 44;

export interface SubtitleOverlayHandle {
  onTime: (seconds: number) => void;
}

interface Props {
  postId: string;
  /** The video is playing. */
  active: boolean;
  bottom?: number;
  rightInset?: number;
  ref?: Ref<SubtitleOverlayHandle>;
}

export function SubtitleOverlay({ postId, active, bottom = 40, rightInset = SIDE_INSET, ref }: Props) {
  const subtitles = useKnownSubtitles(postId) ?? NO_SUBTITLES;
  const [enabled, setEnabled] = useSubtitlesEnabled();
  // -1 stands for no cue. It is also the hint for the next search, where -1 makes the first cue
  // the first guess.
  const [cueIndex, setCueIndex] = useState(-1);
  // Other viewers get no notice and cause no polling; without cues they see nothing here.
  const isWaiting = subtitles.mine && isPreparing(subtitles);
  // Undefined for -1, and also when newly loaded cues are fewer than the index; no line is drawn
  // then.
  const cue = subtitles.cues[cueIndex];

  useEffect(() => {
    if (active) void loadSubtitles(postId);
  }, [postId, active]);
  useSubtitlesPolling(postId, active && isWaiting, POLL_MS);

  // Without a dependency list the handle is renewed at each render, so `onTime` compares with the
  // current cues and index. An empty list would tie it to those of the first render.
  useImperativeHandle(ref, () => ({
    onTime(seconds) {
      const found = findCue(subtitles.cues, seconds, cueIndex);
      // Renders only when the line changes. With cues of 0–2 and 2–4 and index 0, second 1.5 finds
      // 0 and sets nothing, while second 2 finds 1.
      if (found !== cueIndex) setCueIndex(found);
    },
  }));

  if (isWaiting) return <Preparing bottom={bottom} />;
  // With no cues there is nothing to switch, so the button goes too.
  if (subtitles.cues.length === 0) return null;

  return (
    <>
      {enabled && cue && (
        <View style={[styles.cueArea, { bottom, end: rightInset }]}>
          <Text style={styles.cue}>{cue.t}</Text>
        </View>
      )}
      <Toggle bottom={bottom} enabled={enabled} onPress={() => setEnabled(!enabled)} />
    </>
  );
}

function Preparing({ bottom }: { bottom: number }) {
  const strings = usePack(subtitleStrings);
  return (
    <View style={[styles.pill, styles.waiting, { bottom }]}>
      <CcMark color={P.white} />
      <Text numberOfLines={1} style={styles.waitingText}>
        {strings.subPreparing}
      </Text>
    </View>
  );
}

function Toggle({ bottom, enabled, onPress }: { bottom: number; enabled: boolean; onPress: () => void }) {
  const strings = usePack(subtitleStrings);
  return (
    <Touchable
      accessibilityLabel={enabled ? strings.subHide : strings.subShow}
      selected={enabled}
      hitSlop={8}
      onPress={onPress}
      style={[styles.pill, { bottom }]}
    >
      <CcMark color={enabled ? P.yellow : P.white} />
    </Touchable>
  );
}

const SHADE = 'rgba(0,0,0,0.65)';

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    start: 8,
    height: 28,
    paddingHorizontal: 4,
    borderRadius: 8,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: SHADE,
  },
  waiting: { maxWidth: '70%', gap: 6, paddingHorizontal: 8, pointerEvents: 'none' },
  waitingText: { flexShrink: 1, fontSize: 12, color: P.white },
  cueArea: { position: 'absolute', start: SIDE_INSET, alignItems: 'center', pointerEvents: 'none' },
  cue: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 8,
    fontFamily: fonts.PoppinsMedium,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: P.white,
    backgroundColor: SHADE,
  },
});
