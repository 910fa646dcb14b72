import type { ComponentProps } from 'react';

import { isAddr } from '@/core/format/walletAddresses';
import { growsWithText } from '@/platform/inputContent';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

/** Shows the whole address, over as many lines as it takes, so that the member can check it before money leaves. */
export function AddressField({ onChangeText, ...props }: ComponentProps<typeof BrandField>) {
  // A line break within a pasted address would look like the end of a full line.
  function handleChange(text: string) {
    const joined = text.replace(/\s/g, '');
    onChangeText?.(isAddr(joined) ? joined : text);
  }

  return (
    <BrandField
      autoCapitalize="none"
      autoCorrect={false}
      multiline
      submitBehavior="blurAndSubmit"
      containerStyle={styles.frame}
      {...props}
      onChangeText={handleChange}
      style={[styles.input, growsWithText, props.value ? styles.address : null]}
    />
  );
}

const styles = StyleSheet.create({
  frame: { marginBottom: 0 },
  // A whole address fits into one line of a common phone.
  input: { minHeight: 52, paddingHorizontal: 10, paddingVertical: 15 },
  address: { fontFamily: fonts.Mono, fontSize: 12 },
});
