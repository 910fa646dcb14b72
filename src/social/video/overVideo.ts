import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** Between the caption and the subtitles above it. */
export const SUBTITLES_GAP = 12;
/** Keeps the subtitles clear of the action rail. */
export const SUBTITLES_END_INSET = 64;

/** White that stays readable on any frame of a video. */
export const overVideo = StyleSheet.create({
  ink: {
    color: P.white,
    textShadowColor: 'rgba(0,0,0,0.75)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
});
