import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useWindowDimensions, type ViewInstance } from 'react-native';

import { direction } from '@/platform/direction';

import type { Anchor } from './placePopover';

const UNMEASURED: Anchor = { start: 0, top: 0, width: 0, height: 0 };

/** The state of a `Popover`. The view that gets `anchorRef` is measured anew at each opening. */
export function useAnchor() {
  const anchorRef = useRef<ViewInstance>(null);
  const screen = useWindowDimensions();
  const [anchor, setAnchor] = useState(UNMEASURED);
  const [visible, setVisible] = useState(false);

  const measure = () =>
    anchorRef.current?.measureInWindow((x, top, width, height) =>
      setAnchor({ start: direction.isRTL ? screen.width - x - width : x, top, width, height }),
    );

  function open() {
    measure();
    setVisible(true);
  }

  // On a foldable's other display the view lies elsewhere, perhaps where there is no window any more.
  const follow = useEffectEvent(() => {
    if (visible) measure();
  });
  useEffect(() => follow(), [screen.width, screen.height]);

  return { anchorRef, anchor, visible, open, close: () => setVisible(false) };
}
