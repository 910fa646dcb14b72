/*
 * Draws the top of a checkout screen: the back button, the eyebrow and title, whatever the caller
 * puts on the right, and the progress steps below. The eyebrow falls back to the one in the
 * checkout's language pack, while the name of the back button comes from the shared strings.
 */
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { goBack } from '@/navigation/navigate';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { checkoutKitStrings } from './checkoutKitStrings';
import { CheckoutSteps, type CheckoutStep } from './CheckoutSteps';
import { cs } from './cs';

interface Props {
  title: string;
  /** The checkout's own unless given. */
  eyebrow?: string;
  /** How far the checkout has come. The screens after it have none. */
  step?: CheckoutStep;
  /**
   * Takes the place of the usual `goBack`. It is called without the press event, so a handler with
   * optional arguments does not receive one by accident.
   */
  onBack?: () => void;
  right?: ReactNode;
}

export function CheckoutHeader({ title, eyebrow, step, onBack = goBack, right }: Props) {
  const { back } = useStrings();
  const strings = usePack(checkoutKitStrings);
  const insets = useSafeAreaInsets();

  // The top padding is the safe area plus 8, so an inset of 47 gives 55. `step` is compared with
  // undefined because 0 is a real step, the cart, and a plain truth check would leave out its bar.
  return (
    <View style={[cs.pad, styles.header, { paddingTop: insets.top + 8 }]}>
      <View style={styles.titleRow}>
        <Touchable
          staysOpen
          accessibilityLabel={back}
          hitSlop={4}
          onPress={() => onBack()}
          style={styles.back}
        >
          <Icon name="chevron-left" />
        </Touchable>
        <View style={styles.titles}>
          <Text style={brand.eyebrow}>{eyebrow ?? strings.eyebrow}</Text>
          <Text role="heading" numberOfLines={2} style={brand.headerTitle}>
            {title}
          </Text>
        </View>
        {right}
      </View>
      {step !== undefined && <CheckoutSteps step={step} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 12, paddingBottom: 12, backgroundColor: P.bg },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  titles: { flex: 1 },
  back: {
    width: 40,
    height: 40,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: P.edge,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surface,
  },
});
