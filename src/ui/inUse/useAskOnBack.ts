import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import type { InUseKind } from '@/navigation/inUse';
import { useCloseScreen } from '@/navigation/useCloseScreen';

import { askToLeave } from './askToLeave';

/**
 * While `mustAsk` says so, the way back takes the screen off only once the member has agreed to lose what is there. Answers
 * whether they are being asked.
 */
export function useAskOnBack(kind: InUseKind, mustAsk: () => boolean) {
  const navigation = useNavigation();
  const closeScreen = useCloseScreen();
  const [isAsking, setAsking] = useState(false);

  const mustAskNow = useEffectEvent(mustAsk);
  const ask = useEffectEvent(async () => {
    if (isAsking) return;
    setAsking(true);
    if (await askToLeave(kind)) closeScreen();
    setAsking(false);
  });

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        // Whatever else takes the screen off has asked already, or follows what the member has done there.
        if (event.defaultPrevented || event.data.action.type !== 'GO_BACK' || !mustAskNow()) return;
        event.preventDefault();
        void ask();
      }),
    [navigation],
  );
  return isAsking;
}
