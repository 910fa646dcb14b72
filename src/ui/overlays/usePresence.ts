import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

import { brandCurve } from '@/ui/motion/brandCurve';

export interface Timing {
  enterMs: number;
  exitMs: number;
}

/** Keeps something mounted until its exit has played. `progress` runs from 0, hidden, to 1, shown. */
export function usePresence(visible: boolean, { enterMs, exitMs }: Timing, onHidden?: () => void) {
  const [isMounted, setMounted] = useState(visible);
  const wasMounted = useRef(false);
  const progress = useSharedValue(0);
  const notifyHidden = useEffectEvent(() => onHidden?.());

  if (visible && !isMounted) setMounted(true);

  useEffect(() => {
    if (!isMounted) return undefined;
    progress.set(withTiming(visible ? 1 : 0, { duration: visible ? enterMs : exitMs, easing: brandCurve }));
    if (visible) return undefined;
    const timer = setTimeout(() => setMounted(false), exitMs);
    return () => clearTimeout(timer);
  }, [visible, isMounted, progress, enterMs, exitMs]);

  // Told only once the window is really gone, so that the caller may open the next one.
  useEffect(() => {
    if (wasMounted.current && !isMounted) notifyHidden();
    wasMounted.current = isMounted;
  }, [isMounted]);

  return { isMounted, progress };
}
