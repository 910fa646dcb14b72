import { useEffect, useEffectEvent, useReducer, useRef } from 'react';
import type { ScrollViewInstance, ViewInstance } from 'react-native';

import { focusedField } from '@/platform/keyboard';
import { ROOM_BELOW } from '@/ui/screen/useRoomBelow';

const GAP_ABOVE_FIELD = 8;

/**
 * What `useRoomBelow` asks for in a sheet: with a keyboard below it, what is found for a field would be out of view.
 * Checks anew when either height changes: Android scrolls before it lays out.
 */
export function useFoundInView(viewportHeight: number, contentHeight: number) {
  const [needs, countNeed] = useReducer((count: number, change: number) => count + change, 0);
  const frame = useRef<ViewInstance>(null);
  const start = useRef<ViewInstance>(null);
  const scroller = useRef<ScrollViewInstance>(null);

  const show = useEffectEvent(() =>
    frame.current?.measureInWindow((_frameX, frameTop) =>
      start.current?.measureInWindow((_startX, startTop) =>
        focusedField()?.measureInWindow((_x, y, _width, height) => {
          const top = y - startTop;
          const wanted = Math.min(top + height + ROOM_BELOW - viewportHeight, top - GAP_ABOVE_FIELD);
          if (wanted > frameTop - startTop) scroller.current?.scrollTo({ y: wanted, animated: true });
        }),
      ),
    ),
  );
  useEffect(() => {
    if (needs > 0) show();
  }, [needs, viewportHeight, contentHeight]);

  return { countNeed, frame, start, scroller };
}
