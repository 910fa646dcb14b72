import { useEffect } from 'react';

import { goBack } from '@/navigation/navigate';
import { showAlert } from '@/platform/alert';

/** For a screen that has nothing to show: an alert whose one button goes back. */
export function useDeadEnd(isReached: boolean, title = '', message = '') {
  useEffect(() => {
    if (isReached) showAlert({ title, message, buttons: [{ text: 'OK', onPress: goBack }] });
  }, [isReached, title, message]);
}
