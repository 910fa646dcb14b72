/*
 * Draws one voice clip as a play button, a row of bars and a line with the time. What it shows
 * comes from useVoicePlayer, and the button, a tap on the bars and the rate chip act back on that
 * hook through toggle, seek and nextRate. The bars get their heights once from the waveform, while
 * their colours follow the progress at every render. Seeking and the rate chip exist only while
 * this clip owns the sound.
 */
import { useState } from 'react';
import { GestureDetector, useTapGesture } from 'react-native-gesture-handler';

import { formatDuration } from '@/core/format/formatDuration';
import { usePack } from '@/i18n/usePack';
import { direction } from '@/platform/direction';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { letsPageScroll } from '@/ui/list/letsPageScroll';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { barHeightsOf } from './barHeightsOf';
import { useVoicePlayer } from './useVoicePlayer';
import { voiceStrings } from './voiceStrings';

interface Props {
  /** Unique in the whole app, which plays one clip at a time. */
  id: string;
  /**
   * Without an address there is nothing to play, so the button stays disabled.
   */
  uri: string | undefined;
  /**
   * The length shown until the player reports one of its own.
   */
  durationMs?: number;
  /**
   * Levels from 0 to 1; lower or higher ones are clamped before they become heights.
   */
  waveform?: readonly number[];
  tint: string;
  mute: string;
  /** For a fill on which `mute` has to be as strong as `tint`. */
  dimsUnplayed?: boolean;
  /** The clip is still being sent. */
  pending?: boolean;
}

export function AudioMessage({
  id,
  uri,
  durationMs = 0,
  waveform,
  tint,
  mute,
  dimsUnplayed,
  pending,
}: Props) {
  const strings = usePack(voiceStrings);
  const clip = useVoicePlayer(id, uri, durationMs);
  // The initialiser runs at mount only, so the frequent renders during playback do not compute the
  // heights again.
  const [bars] = useState(() => barHeightsOf(waveform));
  // Starts at 1 and not at 0, so that a tap before the first layout does not divide by zero. The
  // hook clamps the fraction anyway.
  const [width, setWidth] = useState(1);
  // An unknown length gives 0 instead of NaN. At 2500 of 5000 ms it is 0.5, which tints bars 0 to
  // 16 of the 32.
  const progress = clip.durationMs ? clip.positionMs / clip.durationMs : 0;
  const seek = useTapGesture(
    letsPageScroll({
      enabled: clip.isActive,
      // A flick that scrolls the chat is no tap.
      maxDistance: 10,
      runOnJS: true,
      // `x` counts from the left edge, but a right-to-left row starts at the right: 44 of 176
      // points means 0.25 of the clip, or 0.75 when mirrored.
      onActivate: ({ x }) => clip.seek(direction.isRTL ? 1 - x / width : x / width),
    }),
  );
  // Worn by the bars that playback has not reached, and by the whole row while the clip is
  // inactive.
  const unplayed = { backgroundColor: mute, opacity: dimsUnplayed ? 0.5 : 1 };

  // At position 0 the time falls back to the full length, so a clip at rest tells how long it is.
  return (
    <View style={styles.player}>
      <Touchable
        aria-label={clip.isPlaying ? strings.pause : strings.play}
        hitSlop={4}
        disabled={!uri || pending}
        onPress={clip.toggle}
        style={[styles.button, { borderColor: tint }]}
      >
        {clip.isLoading ? (
          <ActivityIndicator aria-hidden color={tint} />
        ) : (
          <Icon
            name={clip.isPlaying ? 'pause' : 'play'}
            size={17}
            color={tint}
            style={!clip.isPlaying && styles.play}
          />
        )}
      </Touchable>
      <View style={styles.track}>
        <GestureDetector gesture={seek}>
          <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.bars}>
            {bars.map((height, bar) => (
              <View
                key={bar}
                style={[
                  styles.bar,
                  { height },
                  clip.isActive && bar / bars.length <= progress ? { backgroundColor: tint } : unplayed,
                ]}
              />
            ))}
          </View>
        </GestureDetector>
        <View style={styles.details}>
          <Text style={[styles.time, { color: mute }]}>
            {formatDuration(clip.positionMs || clip.durationMs)}
          </Text>
          {clip.isActive && (
            <Touchable
              tapsGoOn
              hitSlop={12}
              onPress={clip.nextRate}
              style={[styles.chip, { borderColor: mute }]}
            >
              <Text style={[styles.rate, { color: tint }]}>{`${clip.rate}×`}</Text>
            </Touchable>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * Of the 224 points the button and the gap take 48, which leaves 176 for the track. The 32 bars
 * fill 96 of them and the rest is spread between. The row's height of 28 has room for the tallest
 * bar, 26.
 */
const styles = StyleSheet.create({
  player: { width: 224, flexDirection: 'row', alignItems: 'center', gap: 10 },
  button: {
    width: 38,
    height: 38,
    borderRadius: 19,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  play: { marginStart: 2 },
  track: { flex: 1 },
  bars: { height: 28, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  bar: { width: 3, borderRadius: 1.5 },
  details: { minHeight: 20, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  time: { fontSize: 11 },
  chip: { paddingHorizontal: 7, borderWidth: 1, borderRadius: 10 },
  rate: { fontFamily: fonts.PoppinsSemiBold, fontSize: 11 },
});
