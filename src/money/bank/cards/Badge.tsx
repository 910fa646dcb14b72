/*
 * Draws a rounded label in cream on a translucent white, or in dark brown on amber when warn is
 * set. The warning changes background and text together, since cream would be hard to read on the
 * amber.
 */
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { FACE } from './faces/FACE';

/** A small label on the face of a card. */
export const Badge = ({ label, warn }: { label: string; warn?: boolean }) => (
  <View style={[styles.badge, warn && styles.warn]}>
    <Text style={[styles.label, warn && styles.warnLabel]}>{label}</Text>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  warn: { backgroundColor: '#F2C46B' },
  label: { fontFamily: fonts.PoppinsMedium, fontSize: 10, lineHeight: 15, color: FACE.cream },
  warnLabel: { color: '#3A2800' },
});
