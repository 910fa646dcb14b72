import type { ComponentProps } from 'react';

import { growsWithText } from '@/platform/inputContent';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

/** Shows the whole address, over as many lines as it takes, so that the member can check it before money leaves. */
export function AddressField(props: ComponentProps<typeof BrandField>) {
  return (
    <BrandField
      autoCapitalize="none"
      autoCorrect={false}
      multiline
      submitBehavior="blurAndSubmit"
      containerStyle={styles.frame}
      {...props}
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
