import { watchAccount } from '@/lib/accountChange';

import { showAlert } from './alert';

interface ConfirmOptions {
  title: string;
  message?: string;
  confirmText: string;
  cancelText: string;
  destructive?: boolean;
}

/** A yes-or-no alert. Closing it any other way counts as no, and so does the yes of whoever has signed in since. */
export function confirmAlert({
  title,
  message,
  confirmText,
  cancelText,
  destructive,
}: ConfirmOptions): Promise<boolean> {
  const isSameMember = watchAccount();
  return new Promise((resolve) => {
    showAlert({
      title,
      message,
      buttons: [
        { text: cancelText, style: 'cancel', onPress: () => resolve(false) },
        {
          text: confirmText,
          style: destructive ? 'destructive' : 'default',
          onPress: () => resolve(isSameMember()),
        },
      ],
      onDismiss: () => resolve(false),
    });
  });
}
