import type { StyleProp, ViewStyle } from 'react-native';

import { isVerdict, readFailure } from '@/core/http/readFailure';
import { useStrings } from '@/i18n/useStrings';

import { EmptyState } from './EmptyState';
import { useRetryOnReturn } from './useRetryOnReturn';

const NOT_FOUND = 404;

interface Props {
  /** What the load ended with. A record that is gone is called so, and no refusal is a matter of the connection. */
  error?: unknown;
  onRetry?: () => unknown;
  retryLabel?: string;
  title?: string;
  message?: string;
  style?: StyleProp<ViewStyle>;
}

/** Once the line is back it tries again by itself. */
export function ErrorState({ error, onRetry, retryLabel, title, message, style }: Props) {
  const strings = useStrings();
  const isGone = readFailure(error).status === NOT_FOUND;
  const isFinal = isVerdict(error);
  const hint = isFinal ? undefined : strings.loadFailedHint;

  useRetryOnReturn(onRetry, isFinal);

  return (
    <EmptyState
      icon={isGone ? 'slash' : 'cloud-off'}
      title={isGone ? strings.noLongerAvailable : (title ?? strings.loadFailed)}
      subtitle={isGone ? undefined : (message ?? hint)}
      action={onRetry && { label: retryLabel ?? strings.retry, onPress: onRetry, staysOpen: true }}
      style={style}
      testID="error-state"
    />
  );
}
