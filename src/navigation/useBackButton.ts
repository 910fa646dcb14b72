import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { backButton } from '@/platform/backButton';

/** Takes the phone's back button for as long as the screen is in front. */
export function useBackButton(onBack: () => void) {
  const isFocused = useIsFocused();
  const handle = useEffectEvent(onBack);

  useEffect(() => {
    if (!isFocused) return undefined;
    return backButton.subscribe(() => {
      handle();
      return true;
    });
  }, [isFocused]);
}
