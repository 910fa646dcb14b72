/*
 * Draws an order's status as a coloured pill with an icon; the colours come with the status, so
 * the badge decides nothing itself.
 */
import { cs } from '@/ui/checkout/cs';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';

import type { OrderStatusView } from './OrderStatusView';

export function StatusBadge({ status }: { status: Omit<OrderStatusView, 'key'> }) {
  const { label, bg, fg, icon } = status;
  return (
    <View style={[cs.pill, styles.badge, { backgroundColor: bg }]}>
      <Icon name={icon} size={12} color={fg} />
      <Text numberOfLines={2} style={[cs.pillText, styles.label, { color: fg }]}>
        {label}
      </Text>
    </View>
  );
}

/**
 * The badge keeps its width beside other content, up to 60% of the row, and a longer label wraps
 * inside it.
 */
const styles = StyleSheet.create({
  badge: { flexDirection: 'row', alignItems: 'center', gap: 5, flexShrink: 0, maxWidth: '60%' },
  label: { flexShrink: 1 },
});
