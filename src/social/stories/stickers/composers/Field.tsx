import type { ComponentProps } from 'react';

import { BrandInput } from '@/ui/inputs/BrandInput';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

/** `prefix` is a sign before the text, such as "#". */
export function Field({ prefix, ...input }: ComponentProps<typeof BrandInput> & { prefix?: string }) {
  const sign = prefix && (
    <Typography aria-hidden variant="heading" color="accent">
      {prefix}
    </Typography>
  );
  return <BrandInput {...input} leading={sign} style={styles.field} />;
}

// The form's own gap does the spacing.
const styles = StyleSheet.create({ field: { marginBottom: 0 } });
