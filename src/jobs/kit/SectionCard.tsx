/*
 * Frames a profile section as a card: a heading row with an optional plus button, and the
 * section's content below it. The caller supplies the button's label and what a press does.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Touchable } from '@/ui/buttons/Touchable';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { P } from '@/ui/theme/P';

import { CORVIN_BLUE } from './corvinColors';

interface Props {
  title: string;
  /** The plus button beside the title. */
  action?: { label: string; onPress: () => void };
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * The plus has no visible text, so action.label is what a screen reader reads out. Without an
 * action the title has the row to itself.
 */
export function SectionCard({ title, action, style, children }: Props) {
  return (
    <Card style={[styles.card, style]}>
      <View style={styles.head}>
        <AntonText role="heading" size={16} style={styles.title}>
          {title}
        </AntonText>
        {action && (
          <Touchable
            accessibilityLabel={action.label}
            hitSlop={8}
            onPress={action.onPress}
            style={styles.action}
          >
            <Icon name="plus" size={18} color={P.white} />
          </Touchable>
        )}
      </View>
      {children}
    </Card>
  );
}

/**
 * The heading row is at least as high as the 30-point button, so one-line headings line up with or
 * without it. The title's flex pushes the button to the far end, and the hitSlop of 8 on each side
 * widens its touch area to 46.
 */
const styles = StyleSheet.create({
  card: { gap: 12, borderRadius: 14 },
  head: { minHeight: 30, flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, textTransform: 'uppercase' },
  action: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CORVIN_BLUE,
  },
});
