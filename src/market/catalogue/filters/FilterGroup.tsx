import type { ReactNode } from 'react';

import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  title: string;
  /** Shown at the end of the title's line. */
  value?: string;
  /** Lays the children out side by side, on as many lines as they need. */
  wrap?: boolean;
  children: ReactNode;
}

export function FilterGroup({ title, value, wrap, children }: Props) {
  return (
    <View role="group" aria-label={title} style={styles.group}>
      <View style={styles.header}>
        <Typography variant="eyebrow">{title}</Typography>
        {value ? <Typography variant="strong">{value}</Typography> : null}
      </View>
      <View style={wrap && styles.wrap}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 8 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
