import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** White that stays readable on any frame of a video. */
export const overVideo = StyleSheet.create({
  ink: {
    color: P.white,
    textShadowColor: 'rgba(0,0,0,0.75)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
});
