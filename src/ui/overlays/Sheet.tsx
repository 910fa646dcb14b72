import { Overlay, type OverlayProps } from './Overlay';
import { SheetPanel, type SheetPanelProps } from './SheetPanel';
import type { Timing } from './usePresence';

const SLIDE: Timing = { enterMs: 280, exitMs: 220 };

export interface SheetProps extends OverlayProps, SheetPanelProps {
  timing?: Timing;
}

/**
 * The one bottom sheet. It never hides itself: a drag, the backdrop and the back button call `onClose`.
 * Its content is mounted only while it shows. To open a sheet over another, draw it among that one's children.
 */
export function Sheet({ visible, onHidden, timing = SLIDE, ...panel }: SheetProps) {
  return (
    <Overlay
      visible={visible}
      onClose={panel.onClose}
      onHidden={onHidden}
      timing={timing}
      label={panel.title ?? panel.eyebrow}
    >
      {(progress) => <SheetPanel {...panel} progress={progress} />}
    </Overlay>
  );
}
