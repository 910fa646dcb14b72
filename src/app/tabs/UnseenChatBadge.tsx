/*
 * Shows a small count in the corner of its parent, in the season's accent colour, and nothing for
 * zero or less.
 */
import { useSeasonAccent } from '@/config/season/season';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

/**
 * A count of 9 reads "9", while 10 and above read "9+", which keeps the badge narrow.
 */
const MAX_SHOWN = 9;

export function UnseenChatBadge({ count }: { count: number }) {
  const backgroundColor = useSeasonAccent('#1A73E8');
  if (count <= 0) return null;

  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <Text style={styles.count}>{count > MAX_SHOWN ? `${MAX_SHOWN}+` : count}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 1,
    end: 3,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 2,
    borderRadius: 999,
    borderWidth: 2,
    borderColor: 'rgba(255,233,243,1)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { fontFamily: fonts.InterBold, fontSize: 10, lineHeight: 12, color: '#FFFFFF' },
});
