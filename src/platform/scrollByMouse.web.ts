const DRAG_SLOP = 8;
/** How far ahead a fling is followed. */
const FLING_MS = 200;
/** More than the browser takes to glide to a page. */
const GLIDE_MS = 800;
/** How much of a page turns it. */
const TURNING_SHARE = 0.12;
const TEXT_FIELDS = 'input, textarea, [contenteditable="true"]';

const AXES = {
  x: { pan: 'pan-x', overflow: 'overflowX', size: 'clientWidth', extent: 'scrollWidth', edge: 'left' },
  y: { pan: 'pan-y', overflow: 'overflowY', size: 'clientHeight', extent: 'scrollHeight', edge: 'top' },
} as const;
type Axis = keyof typeof AXES;

/** What a finger on `target` would scroll, unless a gesture on the way keeps such touches to itself. */
function scrollerUnder(target: EventTarget | null, axis: Axis): HTMLElement | undefined {
  const { pan, overflow, size, extent } = AXES[axis];
  for (let at = target; at instanceof HTMLElement || at instanceof SVGElement; at = at.parentElement) {
    const style = getComputedStyle(at);
    if (!['auto', 'manipulation', pan].some((allowed) => style.touchAction.includes(allowed)))
      return undefined;
    const canScroll = ['auto', 'scroll'].includes(style[overflow]) && at[extent] > at[size];
    if (canScroll && at instanceof HTMLElement) return at;
  }
  return undefined;
}

let endGlide = () => {};

/** Scrolls with the mouse from where it was pressed until it is let go. */
function follow(scroller: HTMLElement, axis: Axis, pressed: PointerEvent) {
  const { size, edge } = AXES[axis];
  const position = () => (axis === 'x' ? scroller.scrollLeft : scroller.scrollTop);
  // React Native has put a `scrollTo` of its own on the element.
  const moveTo = (goal: number, behavior: ScrollBehavior) =>
    scroller.scrollBy({ [edge]: goal - position(), behavior });
  const start = position();
  endGlide();
  const isPaged = getComputedStyle(scroller).scrollSnapType !== 'none';
  let last = pressed;
  let speed = 0;

  // The browser would snap to a page at every step.
  scroller.style.scrollSnapType = 'none';
  document.documentElement.style.userSelect = 'none';

  function move(event: PointerEvent) {
    speed = (last[axis] - event[axis]) / Math.max(1, event.timeStamp - last.timeStamp);
    last = event;
    moveTo(start + pressed[axis] - event[axis], 'instant');
  }

  function release({ timeStamp }: PointerEvent) {
    window.removeEventListener('pointermove', move);
    document.documentElement.style.userSelect = '';
    const ahead = position() + (timeStamp - last.timeStamp < FLING_MS ? speed * FLING_MS : 0);
    const page = scroller[size];
    const turns = Math.abs(ahead - start) > page * TURNING_SHARE ? Math.sign(ahead - start) : 0;
    const goal = isPaged ? (Math.round(start / page) + turns) * page : ahead;
    const timer = setTimeout(() => endGlide(), GLIDE_MS);
    endGlide = () => {
      clearTimeout(timer);
      scroller.style.scrollSnapType = '';
    };
    moveTo(goal, 'smooth');
  }

  window.addEventListener('pointermove', move);
  window.addEventListener('pointerup', release, { once: true });
}

/** Lets a mouse drag lists and rows as a finger does: browsers scroll them only by wheel. */
window.addEventListener('pointerdown', (pressed) => {
  const { target, pointerType, pointerId, button } = pressed;
  if (pointerType !== 'mouse' || button !== 0 || !(target instanceof Element) || target.closest(TEXT_FIELDS))
    return;
  const watch = new AbortController();

  function decide({ x, y }: PointerEvent) {
    const [acrossBy, downBy] = [Math.abs(x - pressed.x), Math.abs(y - pressed.y)];
    if (Math.max(acrossBy, downBy) < DRAG_SLOP) return;
    watch.abort();
    const axis = acrossBy > downBy ? 'x' : 'y';
    const scroller = scrollerUnder(target, axis);
    if (!scroller) return;
    // As when the browser takes over a touch, so that no press or gesture goes on below the scrolling.
    target?.dispatchEvent(new PointerEvent('pointercancel', { bubbles: true, pointerType, pointerId }));
    follow(scroller, axis, pressed);
  }

  window.addEventListener('pointermove', decide, { signal: watch.signal });
  window.addEventListener('pointerup', () => watch.abort(), { signal: watch.signal });
});

// The wheel goes up and down, which a row on a page that stands still takes for sideways.
window.addEventListener(
  'wheel',
  ({ target, deltaX, deltaY }) => {
    if (deltaX === 0 && !scrollerUnder(target, 'y')) scrollerUnder(target, 'x')?.scrollBy({ left: deltaY });
  },
  { passive: true },
);

export type NothingToInstall = never;
