import { useEffect, useEffectEvent } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { isVerdict, readFailure } from '@/core/http/readFailure';
import { useStrings } from '@/i18n/useStrings';
import { line } from '@/lib/line';

import { EmptyState } from './EmptyState';

const NOT_FOUND = 404;
/** `useLoad` and its kin have asked again by then, and this has gone. */
const OTHERS_FIRST_MS = 6000;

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

  const tryAgain = useEffectEvent(() => onRetry?.());
  useEffect(() => {
    if (isFinal) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stopListening = line.onReturn(() => {
      clearTimeout(timer);
      timer = setTimeout(() => tryAgain(), OTHERS_FIRST_MS);
    });
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [isFinal]);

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
