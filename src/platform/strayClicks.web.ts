const TAP_SLOP = 16;

let pressed: { x: number; y: number; target: EventTarget | null } = { x: 0, y: 0, target: null };

window.addEventListener('pointerdown', ({ x, y, target }) => (pressed = { x, y, target }), { capture: true });

/** A mouse drag ends in a click, a finger's does not. Left alone, swiping a row would also open it. */
const endsDrag = ({ x, y }: MouseEvent) => Math.hypot(x - pressed.x, y - pressed.y) > TAP_SLOP;

/** After a finger lifts, the browser clicks whatever has come up there since, such as a new sheet's backdrop. */
function missesPressed({ target }: MouseEvent) {
  const [from, to] = [pressed.target, target];
  return (
    from instanceof Node && to instanceof Node && from.isConnected && !from.contains(to) && !to.contains(from)
  );
}

window.addEventListener(
  'click',
  (event) => {
    const isFromPointer = event.detail > 0;
    if (isFromPointer && (endsDrag(event) || missesPressed(event))) event.stopPropagation();
  },
  { capture: true },
);

export type NothingToInstall = never;
