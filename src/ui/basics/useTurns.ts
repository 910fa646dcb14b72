import { useEffect, useRef, useState } from 'react';

import { noteDone } from './isStrayTap';

/** Follows the work that a button's presses begin. It is `isOff` meanwhile, whether or not it shows that it is busy. */
export function useTurns(isBusy: boolean | undefined, isOff: boolean) {
  const [work, setWork] = useState({ isBusy, turns: 0 });
  if (work.isBusy !== isBusy) setWork({ isBusy, turns: work.turns + 1 });
  const pressed = useRef<string>(undefined);

  useEffect(() => {
    if (!isOff) return undefined;
    // Also when the button goes with what is done, and the next one comes under the finger.
    return () => {
      // Whoever has only waited for the button to load may press it at once.
      if (pressed.current !== undefined) noteDone(pressed.current);
      pressed.current = undefined;
    };
  }, [isOff]);

  return {
    /** Grows with each beginning and end. */
    turns: work.turns,
    notePress: (button: string) => void (pressed.current = button),
  };
}
