import { useEffect } from 'react';

import { goBack } from '@/navigation/navigate';
import { showAlert } from '@/platform/alert';
import { okText } from '@/platform/okText';

/** For a screen that has nothing to show: an alert whose one button goes back. */
export function useDeadEnd(isReached: boolean, title = '', message = '') {
  useEffect(() => {
    if (isReached) showAlert({ title, message, buttons: [{ text: okText.get(), onPress: goBack }] });
  }, [isReached, title, message]);
}
