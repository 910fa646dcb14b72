// A mouse drag ends in a click, a finger's does not. Left alone, swiping a row would also open it.
const TAP_SLOP = 16;

let pressedAt = { x: 0, y: 0 };

window.addEventListener('pointerdown', ({ x, y }) => (pressedAt = { x, y }), { capture: true });

window.addEventListener(
  'click',
  (event) => {
    const isFromPointer = event.detail > 0;
    if (isFromPointer && Math.hypot(event.x - pressedAt.x, event.y - pressedAt.y) > TAP_SLOP)
      event.stopPropagation();
  },
  { capture: true },
);

export type NothingToInstall = never;
