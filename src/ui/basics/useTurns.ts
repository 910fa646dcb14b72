import { useEffect, useRef, useState } from 'react';

/** Follows the work that a button's presses begin, by its `aria-busy`. */
export function useTurns(isBusy: boolean | undefined) {
  const [work, setWork] = useState({ isBusy, turns: 0 });
  if (work.isBusy !== isBusy) setWork({ isBusy, turns: work.turns + 1 });
  const isPressed = useRef(false);
  const doneAt = useRef(0);

  useEffect(() => {
    if (!isBusy) return undefined;
    return () => {
      // Whoever has only waited for the button to load may press it at once.
      if (isPressed.current) doneAt.current = Date.now();
      isPressed.current = false;
    };
  }, [isBusy]);

  return {
    /** Grows with each beginning and end. */
    turns: work.turns,
    notePress: () => void (isPressed.current = true),
    doneAt: () => doneAt.current,
  };
}
