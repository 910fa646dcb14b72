import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { useOnReturn } from '@/lib/useOnReturn';

import { useAfterHidden } from './useAfterHidden';

/**
 * Lets a member leave a sheet for another screen, and finds the sheet open on the way back. The host shows its
 * sheet only while `isAway` is off, and hands it `onHidden`.
 */
export function useSheetTrip() {
  const [isAway, setAway] = useState(false);
  const { closeThen, onHidden } = useAfterHidden(() => setAway(true));
  useOnReturn(useIsFocused(), () => setAway(false));
  return { isAway, onHidden, leaveFor: closeThen };
}

export type SheetTrip = ReturnType<typeof useSheetTrip>;
