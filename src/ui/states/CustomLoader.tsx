import { StyleSheet } from '@/ui/primitives';
import { colors } from '@/ui/theme/colors';

import { LoadingState } from './LoadingState';

/** Covers its parent, and takes its touches, while a call runs. */
export function CustomLoader() {
  return <LoadingState color={colors.white} style={styles.cover} />;
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 10, backgroundColor: colors.transAlpha1 },
});
