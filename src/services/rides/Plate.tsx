/*
 * Renders a plate in capitals, whatever case it arrives in. `readDriver` turns a missing plate
 * into an empty string, which gives null here instead of an empty frame.
 */
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/** A vehicle's number plate. Draws nothing without one. */
export const Plate = ({ plate }: { plate: string }) =>
  plate ? <Text style={styles.plate}>{plate.toUpperCase()}</Text> : null;

/**
 * `direction: 'ltr'` keeps the characters in order in a right-to-left layout, and `alignSelf`
 * stops the frame from stretching across a column.
 */
const styles = StyleSheet.create({
  plate: {
    alignSelf: 'flex-start',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 8,
    backgroundColor: P.surface,
    fontFamily: fonts.Mono,
    fontSize: 18,
    lineHeight: 26,
    letterSpacing: 2,
    direction: 'ltr',
  },
});
