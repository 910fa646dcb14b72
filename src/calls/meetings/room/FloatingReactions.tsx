/*
 * Lets the reactions of a meeting float up from the lower corner and fade out. Each one in the
 * talk's store gets its own component, which runs a single animation and then asks talk to drop
 * it, so the store empties itself as they finish.
 */
import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { meetingStrings } from '@/calls/meetings/meetingStrings';
import type { FloatingReaction } from '@/calls/meetings/talk/createMeetTalk';
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { AnimatedView, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { Meet } from './Meet';

const DURATION_MS = 2600;
const RISE = 260;
/**
 * Share of the way at which fading begins. At 0.5 the opacity is 0.5 / 0.2 = 2.5, capped at 1; at
 * 0.9 it is 0.1 / 0.2 = 0.5.
 */
const FADE_FROM = 0.8;

/** What people throw in, rising and fading. */
export function FloatingReactions({ talk }: Pick<Meet, 'talk'>) {
  const reactions = useStore(talk.reactions);
  return (
    <View style={styles.layer}>
      {reactions.map((reaction) => (
        <Floating key={reaction.id} reaction={reaction} onDone={talk.dropReaction} />
      ))}
    </View>
  );
}

function Floating({ reaction, onDone }: { reaction: FloatingReaction; onDone: (id: number) => void }) {
  const strings = usePack(meetingStrings);
  const progress = useSharedValue(0);
  // A reaction without a name is shown as the member's own.
  const { id, emoji, name } = reaction;

  useEffect(() => {
    // The callback runs on the UI thread, so onDone has to be scheduled back on the JavaScript
    // thread.
    progress.set(withTiming(1, { duration: DURATION_MS }, () => scheduleOnRN(onDone, id)));
  }, [progress, onDone, id]);

  const floating = useAnimatedStyle(() => ({
    opacity: Math.min(1, (1 - progress.get()) / (1 - FADE_FROM)),
    transform: [{ translateY: -RISE * progress.get() }],
  }));
  return (
    <AnimatedView style={[styles.reaction, floating]}>
      <Text style={styles.emoji}>{emoji}</Text>
      <Text numberOfLines={1} style={styles.name}>
        {name ?? strings.meetYou}
      </Text>
    </AnimatedView>
  );
}

/**
 * Reactions rise 260 out of a layer only 60 high, so the layer must not clip what it holds.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', end: 18, bottom: 10, width: 80, height: 60, pointerEvents: 'none' },
  reaction: { position: 'absolute', end: 0, bottom: 0, alignItems: 'center' },
  emoji: { fontSize: 34 },
  name: { maxWidth: 80, fontSize: 11, color: P.white },
});
