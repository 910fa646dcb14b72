import { useEffect, useEffectEvent } from 'react';

import { line } from '@/lib/line';

/** `useLoad` and its kin have asked again by then, and the notice has gone. */
const OTHERS_FIRST_MS = 6000;

/** For a notice that offers another try: makes it itself once the line is back, unless that would change nothing. */
export function useRetryOnReturn(onRetry: (() => unknown) | undefined, isFinal = false) {
  const tryAgain = useEffectEvent(() => onRetry?.());
  useEffect(() => {
    if (isFinal) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stopListening = line.onReturn(() => {
      clearTimeout(timer);
      timer = setTimeout(() => tryAgain(), OTHERS_FIRST_MS);
    });
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [isFinal]);
}
