/*
 * Draws the lines of the meeting's captions in a box near the bottom of the picture. It follows
 * two stores of the captions, the lines and the state, and draws nothing while no language is
 * chosen, while the voice is on or while there are no lines.
 */
import { isSpeakingOn } from '@/calls/meetings/captions/createCaptions';
import { useStore } from '@/lib/useStore';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { Meet } from './Meet';

/** The subtitles, unless they are read aloud. */
export function CaptionsBox({ captions }: Pick<Meet, 'captions'>) {
  const lines = useStore(captions.lines);
  const isShown = useStore(captions.state, (state) => state.lang !== null && !isSpeakingOn(state));
  // Has to stay below both hooks, which must run in the same order on each render.
  if (!isShown || lines.length === 0) return null;
  return (
    <View aria-live="polite" style={styles.box}>
      {lines.map(({ id, name, text, muted, italic }) => (
        <Text
          key={id}
          numberOfLines={2}
          style={[styles.line, muted && styles.muted, italic && styles.italic]}
        >
          {name !== '' && <Text style={styles.name}>{name}: </Text>}
          {text}
        </Text>
      ))}
    </View>
  );
}

/**
 * The box spans nearly the full width but takes no touches, so what lies beneath it can still be
 * pressed.
 */
const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    start: 12,
    end: 12,
    // Above the names of the people beneath.
    bottom: 56,
    alignItems: 'center',
    gap: 4,
    pointerEvents: 'none',
  },
  line: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 15,
    textAlign: 'center',
    color: P.white,
    backgroundColor: 'rgba(0,0,0,0.72)',
  },
  muted: { color: 'rgba(255,255,255,0.7)' },
  italic: { fontStyle: 'italic' },
  name: { color: P.yellow },
});
