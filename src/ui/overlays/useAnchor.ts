import { useRef, useState } from 'react';
import { useWindowDimensions, type ViewInstance } from 'react-native';

import { direction } from '@/platform/direction';

import type { Anchor } from './placePopover';

const UNMEASURED: Anchor = { start: 0, top: 0, width: 0, height: 0 };

/** The state of a `Popover`. The view that gets `anchorRef` is measured anew at each opening. */
export function useAnchor() {
  const anchorRef = useRef<ViewInstance>(null);
  const screenWidth = useWindowDimensions().width;
  const [anchor, setAnchor] = useState(UNMEASURED);
  const [visible, setVisible] = useState(false);

  function open() {
    anchorRef.current?.measureInWindow((x, top, width, height) =>
      setAnchor({ start: direction.isRTL ? screenWidth - x - width : x, top, width, height }),
    );
    setVisible(true);
  }

  return { anchorRef, anchor, visible, open, close: () => setVisible(false) };
}
