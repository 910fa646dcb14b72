import type { StyleProp, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';

import { EmptyState } from './EmptyState';

interface Props {
  onRetry?: () => unknown;
  retryLabel?: string;
  title?: string;
  message?: string;
  style?: StyleProp<ViewStyle>;
}

export function ErrorState({ onRetry, retryLabel, title, message, style }: Props) {
  const strings = useStrings();
  return (
    <EmptyState
      icon="cloud-off"
      title={title ?? strings.loadFailed}
      subtitle={message ?? strings.loadFailedHint}
      action={onRetry && { label: retryLabel ?? strings.retry, onPress: onRetry }}
      style={style}
      testID="error-state"
    />
  );
}
