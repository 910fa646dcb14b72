/*
 * Wraps a `BrandInput` with defaults for longer text, which the caller's own props override
 * because they are spread after them, and counts the length of `value`.
 */
import type { ComponentProps } from 'react';

import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { BrandInput } from './BrandInput';

/** A field of several rows, with a counter when it has a limit. The return key ends editing. */
export function BrandTextArea({ style, ...input }: ComponentProps<typeof BrandInput>) {
  // The caller's `style` belongs to the block around field and counter. A missing `value` counts
  // as 0, so a limit of 200 then shows 0/200.
  return (
    <View style={[styles.block, style]}>
      <BrandInput
        multiline
        numberOfLines={4}
        textAlignVertical="top"
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        selectionColor={P.red}
        {...input}
        style={styles.field}
      />
      {input.maxLength !== undefined && (
        <Text style={[brand.hint, styles.counter]}>{`${input.value?.length ?? 0}/${input.maxLength}`}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginBottom: 8 },
  field: { marginBottom: 4 },
  counter: { alignSelf: 'flex-end' },
});
