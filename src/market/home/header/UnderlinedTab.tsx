/*
 * Draws one text tab with a small bar beneath it. The bar is always laid out and merely gains its
 * colour when active, so the label does not move up or down as the selection changes.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  label: string;
  active?: boolean;
  /** Looks active without the bar. */
  promoted?: boolean;
  onPress?: () => void;
}

export function UnderlinedTab({ label, active = false, promoted, onPress }: Props) {
  // Affects the look alone: a promoted tab that is not active is not reported as selected.
  const isBold = active || promoted;
  return (
    <Touchable selected={active} onPress={() => onPress?.()} style={styles.tab}>
      <Typography variant={isBold ? 'strong' : 'body'} color={isBold ? 'ink' : 'mute'} numberOfLines={1}>
        {label}
      </Typography>
      <View style={[styles.bar, active && styles.activeBar]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tab: {
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingTop: 5,
    paddingHorizontal: 7,
  },
  bar: { width: 20, height: 3, borderRadius: 2 },
  activeBar: { backgroundColor: P.ink },
});
