/*
 * Gives the back button its default: go back, or exit the app without history.
 */
import { useEffect } from 'react';

import { canGoBack, goBack } from '@/navigation/navigate';
import { backButton } from '@/platform/backButton';

export function useRootBackButton() {
  useEffect(() => backButton.setDefault(() => (canGoBack() ? goBack() : backButton.exitApp())), []);
}
