/*
 * Centres a message in the space its parent leaves, with a retry button below if there is
 * something to retry.
 */
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, View } from '@/ui/primitives';
import { useRetryOnReturn } from '@/ui/states/useRetryOnReturn';
import { Typography } from '@/ui/text/Typography';

import { cinema } from './cinema';
import { useMovaroStrings } from './useMovaroStrings';

interface Props {
  text: string;
  /**
   * Serves both the button and useRetryOnReturn, so it has to bear being called without a press.
   */
  onRetry?: () => unknown;
  busy?: boolean;
}

export function MovaroNotice({ text, onRetry, busy }: Props) {
  const { strings } = useMovaroStrings();
  // Called even without onRetry, since a hook must run on each render.
  useRetryOnReturn(onRetry);
  return (
    <View style={styles.notice}>
      <Typography center style={{ color: cinema.dim }}>
        {text}
      </Typography>
      {onRetry && <BrandButton small title={strings.retry} loading={busy} onPress={() => void onRetry()} />}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
});
