import type { ComponentProps } from 'react';

import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

/** Set small enough to show a whole address, so that the member can check both ends before money leaves. */
export function AddressField(props: ComponentProps<typeof BrandField>) {
  return (
    <BrandField
      autoCapitalize="none"
      autoCorrect={false}
      containerStyle={styles.frame}
      {...props}
      style={[styles.input, props.value ? styles.address : null]}
    />
  );
}

const styles = StyleSheet.create({
  frame: { marginBottom: 0 },
  input: { minHeight: 52 },
  address: { fontFamily: fonts.Mono, fontSize: 12 },
});
