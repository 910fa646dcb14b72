import { Alert } from 'react-native';

import { noteTold } from '@/lib/told';

import { showOnceSeen } from './heldAlerts';

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertOptions {
  title: string;
  message?: string;
  /** Android has room for three. Without any, the alert has one "OK". */
  buttons?: readonly [AlertButton, AlertButton?, AlertButton?];
  /** Whether the back button or a tap outside closes the alert. On when `onDismiss` is given. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

export function showAlert({
  title,
  message,
  buttons,
  onDismiss,
  cancelable = onDismiss !== undefined,
}: AlertOptions): void {
  noteTold();
  showOnceSeen(() =>
    Alert.alert(
      title,
      message,
      buttons?.filter((button) => button !== undefined),
      { cancelable, onDismiss },
    ),
  );
}
