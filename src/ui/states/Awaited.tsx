import { ActivityIndicator, StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { ErrorState } from './ErrorState';

interface Props {
  source: { isLoading: boolean; hasFailed: boolean; reload: () => unknown };
}

/** Stands in a picker until there is something to choose, and asks for it again when it did not come. */
export function Awaited({ source: { isLoading, hasFailed, reload } }: Props) {
  if (isLoading) return <ActivityIndicator color={P.accent} />;
  return hasFailed && <ErrorState onRetry={() => void reload()} style={styles.failed} />;
}

const styles = StyleSheet.create({ failed: { paddingVertical: 0 } });
