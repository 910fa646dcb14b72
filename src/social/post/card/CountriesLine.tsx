/*
 * Joins a post's countries into one line behind a pin, such as 'Italy, Spain', and draws nothing
 * for an empty list.
 */
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** The countries that a post is addressed to. */
export function CountriesLine({ countries }: { countries: readonly string[] }) {
  if (countries.length === 0) return null;
  return (
    <View style={styles.line}>
      <Icon type="Ionicons" name="location-sharp" size={12} color={P.mute} />
      <Typography variant="caption" numberOfLines={1} style={styles.names}>
        {countries.join(', ')}
      </Typography>
    </View>
  );
}

/**
 * `flexShrink` lets a long list give way and be cut instead of overflowing.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  names: { flexShrink: 1 },
});
