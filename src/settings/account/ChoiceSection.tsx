/*
 * Puts a segmented choice under a title, with a hint below it when there is one. The remaining
 * props go straight to the control.
 */
import type { ComponentProps } from 'react';

import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { StyleSheet, Text } from '@/ui/primitives';
import { BrandSection } from '@/ui/rows/BrandSection';
import { brand } from '@/ui/theme/brand';

/**
 * Value ties the options to the change handler, so both keep one type.
 */
type Props<Value> = ComponentProps<typeof BrandSegmented<Value>> & { title: string; hint?: string };

/** A section that holds one choice and its explanation. */
export function ChoiceSection<Value>({ title, hint, ...choice }: Props<Value>) {
  return (
    <BrandSection title={title}>
      <BrandSegmented {...choice} style={styles.spaced} />
      {hint ? <Text style={[brand.hint, styles.spaced]}>{hint}</Text> : null}
    </BrandSection>
  );
}

const styles = StyleSheet.create({ spaced: { marginTop: 10 } });
