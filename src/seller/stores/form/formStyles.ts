/*
 * Defines one shared text style for captions: small, widely spaced, upper case and in ink.
 */
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

export const formStyles = StyleSheet.create({
  legend: {
    marginBottom: 8,
    fontFamily: fonts.Mono,
    fontSize: 11,
    letterSpacing: 1.4,
    textTransform: 'uppercase',
    color: P.ink,
  },
});
