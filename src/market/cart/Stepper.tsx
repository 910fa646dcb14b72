/*
 * Shows a quantity between a minus and a plus button. It stores nothing: a press reports the
 * wanted number through `onChange`, and the display changes only when the owner passes a new
 * `quantity`.
 */
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { IconButton } from '@/ui/buttons/IconButton';
import { cs } from '@/ui/checkout/cs';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { cartStrings } from './cartStrings';

interface Props {
  quantity: number;
  onChange: (quantity: number) => void;
  /**
   * False disables and dims plus, while minus stays usable.
   */
  canAdd: boolean;
  busy?: boolean;
}

/**
 * Minus has no lower limit here: at 1 it reports 0, and the owner decides what that means. While
 * `busy`, both buttons are disabled and a spinner takes the place of the number, so no second
 * change starts from an outdated quantity.
 */
export function Stepper({ quantity, onChange, canAdd, busy }: Props) {
  const strings = usePackWithoutArabic(cartStrings);
  return (
    <View style={styles.stepper}>
      <IconButton
        icon="minus"
        label={strings.fewer}
        size={16}
        disabled={busy}
        onPress={() => onChange(quantity - 1)}
      />
      <View style={styles.count}>
        {busy ? (
          <ActivityIndicator aria-hidden size="small" color={P.ink} />
        ) : (
          <Text aria-live="polite" style={cs.name}>
            {quantity}
          </Text>
        )}
      </View>
      <IconButton
        icon="plus"
        label={strings.more}
        size={16}
        disabled={busy || !canAdd}
        onPress={() => onChange(quantity + 1)}
        style={!canAdd && styles.dimmed}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', alignItems: 'center', borderRadius: 999, backgroundColor: P.surfaceAlt },
  count: { minWidth: 24, alignItems: 'center' },
  dimmed: { opacity: 0.35 },
});
