import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { typedTexts } from '@/lib/typedTexts';
import { useStore } from '@/lib/useStore';
import { useCloseScreen } from '@/navigation/useCloseScreen';
import { askToLeave } from '@/ui/inUse/askToLeave';
import { useInUse } from '@/ui/inUse/useInUse';

/** On the screen of a form: the way back throws its work away only once the member has agreed. */
export function AskOnBack({ hasWork }: { hasWork: () => boolean }) {
  const navigation = useNavigation();
  const closeScreen = useCloseScreen();
  const isAsking = useRef(false);
  // The text fields enter it themselves, and this its choices, its photos and what stands on its other steps.
  useInUse(useStore(typedTexts, hasWork) && 'form');

  const mustAsk = useEffectEvent(hasWork);
  const ask = useEffectEvent(async () => {
    if (isAsking.current) return;
    isAsking.current = true;
    const mayGo = await askToLeave('form');
    isAsking.current = false;
    if (mayGo) closeScreen();
  });

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        // Whatever else takes the screen off has asked already, or follows what the member has done there.
        if (event.defaultPrevented || event.data.action.type !== 'GO_BACK' || !mustAsk()) return;
        event.preventDefault();
        void ask();
      }),
    [navigation],
  );

  return null;
}
