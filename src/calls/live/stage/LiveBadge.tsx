import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/** The same word in every language, unless the live is over. */
export const LiveBadge = ({ label = 'LIVE' }: { label?: string }) => (
  <Text style={styles.badge}>{label}</Text>
);

const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: 9,
    paddingVertical: 4,
    borderRadius: 7,
    overflow: 'hidden',
    fontFamily: fonts.PoppinsBold,
    fontSize: 12,
    lineHeight: 17,
    letterSpacing: 0.5,
    color: P.onRed,
    backgroundColor: P.red,
  },
});
