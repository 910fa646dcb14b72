import { useIsFocused } from '@react-navigation/native';

import { useAppState } from '@/platform/appState';

/** Somebody looks at the screen: it has the focus, and the app is in front. */
export function useIsWatched(): boolean {
  const isFocused = useIsFocused();
  return useAppState() === 'active' && isFocused;
}
