export interface Size {
  width: number;
  height: number;
}

/** A box on the screen. `start` is its distance from the edge at which lines begin. */
export interface Anchor extends Size {
  start: number;
  top: number;
}

const GAP = 5;

/** Puts a floating list beside its anchor, on the side with room, and never outside the window. */
export function placePopover(anchor: Anchor, listHeight: number, screen: Size) {
  const bottomEdge = anchor.top + anchor.height;
  const roomBelow = screen.height - bottomEdge;
  const opensDown = roomBelow >= listHeight || roomBelow >= anchor.top;
  const roomAfter = screen.width - anchor.start;

  return {
    maxHeight: Math.min(listHeight, (opensDown ? roomBelow : anchor.top) - GAP),
    ...(opensDown ? { top: bottomEdge + GAP } : { bottom: screen.height - anchor.top + GAP }),
    ...(roomAfter >= anchor.start ? { start: anchor.start } : { end: roomAfter - anchor.width }),
  };
}
