import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { useOnReturn } from '@/lib/useOnReturn';
import { push } from '@/navigation/navigate';
import type { ParamsArgument, RouteName } from '@/navigation/RouteParams';

import { useAfterHidden } from './useAfterHidden';

/**
 * Lets a member leave a sheet for another screen, and finds the sheet open on the way back. The host shows its
 * sheet only while `isAway` is off, and hands it `onHidden`.
 */
export function useSheetTrip() {
  const [isAway, setAway] = useState(false);
  const { closeThen, onHidden, forget } = useAfterHidden(() => setAway(true));
  useOnReturn(useIsFocused(), () => {
    // An alert may outlive the sheet that asked. What is chosen there must not follow the next one.
    forget();
    setAway(false);
  });
  return {
    isAway,
    onHidden,
    /** Opens a new copy, since going back to one that lies open beneath would take the sheet's screen off. */
    leaveFor: <Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>) =>
      closeThen(() => push(name, ...params)),
  };
}

export type SheetTrip = ReturnType<typeof useSheetTrip>;
