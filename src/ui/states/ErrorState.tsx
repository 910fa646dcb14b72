import type { StyleProp, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';

import { EmptyState } from './EmptyState';

interface Props {
  onRetry?: () => unknown;
  title?: string;
  message?: string;
  style?: StyleProp<ViewStyle>;
}

export function ErrorState({ onRetry, title, message, style }: Props) {
  const strings = useStrings();
  return (
    <EmptyState
      icon="cloud-off"
      title={title ?? strings.loadFailed}
      subtitle={message ?? strings.loadFailedHint}
      action={onRetry && { label: strings.retry, onPress: onRetry }}
      style={style}
    />
  );
}
