/*
 * Shows a track as a spinning disc beside a scrolling title, and opens the sound page on a press.
 * Without a usable track id it draws nothing, since there would be no page to open. Title and
 * artist are tidied once and then serve the visible text, the accessibility label and the route
 * parameters. The `active` flag drives both movements together.
 */
import { attempt } from 'es-toolkit';
import type { StyleProp, ViewStyle } from 'react-native';
import { css, useReducedMotion } from 'react-native-reanimated';

import { dotted } from '@/core/format/dotted';
import { readTrackId } from '@/core/media/PostMusic';
import { usePack } from '@/i18n/usePack';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { Touchable } from '@/ui/buttons/Touchable';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { Marquee } from './Marquee';
import { musicLabelStrings } from './musicLabelStrings';

/**
 * One turn takes four seconds, at an even pace so that the repeat shows no jerk.
 */
const TURN = {
  animationName: css.keyframes({
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '360deg' }] },
  }),
  animationDuration: 4000,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;
/**
 * Keyed by the background: light ink on dark, dark ink on light.
 */
const INK = { dark: P.white, light: '#0B0B0B' };

interface Props {
  music: { trackId?: string | number; title?: string; artist?: string } | null | undefined;
  /** The disc spins and the title scrolls. */
  active?: boolean;
  /** The background that it is drawn on. */
  variant?: keyof typeof INK;
  maxWidth?: number;
  style?: StyleProp<ViewStyle>;
  /**
   * Called on a press, just before the sound page opens.
   */
  onBeforeOpen?: () => void;
}

/** Names the music of a post or a story, and opens its sound page. */
export function MusicLabel({ music, active = true, variant = 'dark', maxWidth, style, onBeforeOpen }: Props) {
  const strings = usePack(musicLabelStrings);
  const trackId = readTrackId(music?.trackId);
  // Stands after the hook above, which must run on every render, also when nothing is drawn.
  if (!trackId) return null;

  // A title of blanks alone trims to an empty string and then counts as missing.
  const title = music?.title?.trim() || undefined;
  const artist = music?.artist?.trim() || undefined;
  // There is always a first name: with only an artist given, the list is the fallback and then the
  // artist.
  const names = [title ?? strings.musicSoundFallback, ...(artist ? [artist] : [])];

  const open = () => {
    // `attempt` catches what the callback throws, so the page opens all the same.
    if (onBeforeOpen) attempt(onBeforeOpen);
    // Gets the plain title, which may be undefined, and not the translated fallback.
    navigate(extraScreens.musicSoundPage, { trackId, title, artist });
  };

  return (
    <Touchable
      accessibilityLabel={`${strings.musicOpenSound}: ${names.join(' ')}`}
      hitSlop={8}
      onPress={open}
      style={[styles.label, { maxWidth: maxWidth ?? '100%' }, style]}
    >
      <Disc spinning={active} color={INK[variant]} />
      <Marquee
        text={`♫ ${dotted(...names)} · CC BY 4.0`}
        active={active}
        style={[styles.text, { color: INK[variant] }]}
      />
    </Touchable>
  );
}

function Disc({ spinning, color }: { spinning: boolean; color: string }) {
  const isStill = useReducedMotion();
  // An inactive disc is paused rather than stripped of its animation, so it holds its angle and
  // goes on from there. With reduced motion there is no animation at all.
  const turning = !isStill && [TURN, { animationPlayState: spinning ? 'running' : 'paused' } as const];
  return (
    <AnimatedView style={[styles.disc, { borderColor: color }, turning]}>
      <View style={styles.groove} />
      <View style={styles.hub} />
    </AnimatedView>
  );
}

/**
 * The groove sits off centre near the rim, which is what makes the turning visible; the round hub
 * in the middle looks the same at every angle.
 */
const styles = StyleSheet.create({
  label: { minHeight: 28, alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { fontFamily: fonts.PoppinsMedium, fontSize: 12.5 },
  disc: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.black,
  },
  groove: { position: 'absolute', top: 2, width: 4, height: 1.5, backgroundColor: P.white },
  hub: { width: 6, height: 6, borderRadius: 3, backgroundColor: P.red },
});
