import { ActivityIndicator, StyleSheet } from '@/ui/primitives';
import { ErrorState } from '@/ui/states/ErrorState';
import { P } from '@/ui/theme/P';

import type { CategoryLoad } from './useCategories';

/** Stands in place of the categories until they are there, and asks for them again when they did not come. */
export function CategoriesAwaited({ source: { isLoading, hasFailed, reload } }: { source: CategoryLoad }) {
  if (isLoading) return <ActivityIndicator color={P.accent} />;
  return hasFailed && <ErrorState onRetry={reload} style={styles.failed} />;
}

const styles = StyleSheet.create({ failed: { paddingVertical: 0 } });
