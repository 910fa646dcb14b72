import { useIsFocused } from '@react-navigation/native';

import { useAppState } from '@/platform/appState';

import { useIsLockCover } from './appLock';

/** Somebody looks at the screen: it has the focus, the app is in front, and the lock does not lie over it. */
export function useIsWatched(): boolean {
  const isFocused = useIsFocused();
  const isLockCover = useIsLockCover();
  return useAppState() === 'active' && isFocused && !isLockCover;
}
