/*
 * Places a panel by an anchor and lets it zoom in over a see-through backdrop. The backdrop still
 * takes presses, so by default a tap outside the panel calls onClose.
 */
import type { ReactNode } from 'react';
import { useWindowDimensions, type StyleProp, type ViewStyle } from 'react-native';

import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { generateShadow } from '@/ui/theme/shadows';

import { Overlay, type OverlayProps } from './Overlay';
import { placePopover, type Anchor } from './placePopover';
import { Zoom, ZOOM_TIMING } from './Zoom';

interface Props extends OverlayProps {
  anchor: Anchor;
  label: string;
  /** The most room that it may take. */
  height: number;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A panel that floats beside the control that opened it. */
export function Popover({ anchor, height, children, style, ...overlay }: Props) {
  // Worked out on each render, so a change of window size moves the panel, though the anchor stays
  // as it was handed in.
  const place = placePopover(anchor, height, useWindowDimensions());
  return (
    <Overlay {...overlay} timing={ZOOM_TIMING} backdropColor="transparent">
      {(progress) => (
        <Zoom progress={progress} style={[styles.panel, style, place]}>
          {children}
        </Zoom>
      )}
    </Overlay>
  );
}

/**
 * The absolute position takes the panel out of Overlay's bottom-aligned layout. `place` comes last
 * in the style list, so it wins over the caller's style.
 */
const styles = StyleSheet.create({
  panel: {
    ...generateShadow(P.black, 0, 6, 0.22, 18),
    position: 'absolute',
    borderWidth: 1,
    borderColor: P.edge,
    borderRadius: 12,
    backgroundColor: P.surface,
    overflow: 'hidden',
  },
});
