import type { ReactNode } from 'react';

import { StyleSheet, View } from '@/ui/primitives';

export function Line({ children }: { children: ReactNode }) {
  return <View style={styles.line}>{children}</View>;
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
});
