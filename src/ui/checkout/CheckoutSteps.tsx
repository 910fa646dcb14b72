/*
 * Draws the checkout's progress as three numbered dots with names, joined by lines. Everything
 * follows from comparing a dot's index with `step`: lower is done, equal is current, higher is
 * still to come.
 */
import { Fragment } from 'react';

import { usePack } from '@/i18n/usePack';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { checkoutKitStrings } from './checkoutKitStrings';
import { cs } from './cs';

/**
 * The names are also the keys of the labels in `checkoutKitStrings`, so a new step needs a text
 * there and another number in `CheckoutStep`.
 */
const STEPS = ['cart', 'address', 'payment'] as const;

export type CheckoutStep = 0 | 1 | 2;

export function CheckoutSteps({ step }: { step: CheckoutStep }) {
  const strings = usePack(checkoutKitStrings);
  // With `step` 1 the cart has a check, the address a red dot with a 2, and the payment a plain
  // dot with a 3. The line before the address is dark already, the one before the payment is not.
  return (
    <View style={styles.steps}>
      {STEPS.map((name, index) => (
        <Fragment key={name}>
          {index > 0 && <View style={[styles.joint, index <= step && styles.jointReached]} />}
          <View style={[styles.dot, index < step && styles.done, index === step && styles.current]}>
            {index < step ? (
              <Icon name="check" size={13} color={P.yellow} />
            ) : (
              <Text style={[cs.mono, { color: index === step ? P.onRed : P.ink }]}>{index + 1}</Text>
            )}
          </View>
          <Text
            numberOfLines={1}
            style={[cs.pillText, index === step ? styles.name : styles.beside, index > step && styles.later]}
          >
            {strings[name]}
          </Text>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  joint: { flex: 1, height: 2, backgroundColor: P.line },
  jointReached: { backgroundColor: P.ink },
  dot: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: P.edge,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surface,
  },
  done: { backgroundColor: P.inkBg },
  current: { backgroundColor: P.red },
  // Where large letters leave less room, the step that they are at keeps its whole name.
  name: { flexShrink: 0 },
  beside: { flexShrink: 1 },
  later: { color: P.mute },
});
