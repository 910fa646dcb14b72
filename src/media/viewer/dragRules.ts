/**
 * Decides from plain numbers what a drag on an unzoomed photo is, and whether its release has an
 * effect. `dragOf` gets its own last answer back on each move, while `swipeCommits` and
 * `dismisses` are asked at the end. Distances are in points, speeds in points per second.
 */
const SWIPE_START_DISTANCE = 12;
const SWIPE_START_SLOPE = 1.2;
const SWIPE_WIDTH_SHARE = 0.22;
const SWIPE_SPEED = 700;
const DISMISS_DISTANCE = 120;
const DISMISS_SPEED = 1200;

/** What a drag on an unzoomed photo has become. A second finger makes it "none". */
export type Drag = 'none' | 'pull' | 'swipe';

export function dragOf(current: Drag, fingers: number, travelX: number, travelY: number): Drag {
  'worklet';
  // A swipe is final, even if a second finger lands, and so is "none". Only a pull can still
  // change.
  if (current === 'swipe') return current;
  if (fingers !== 1 || current === 'none') return 'none';
  const across = Math.abs(travelX);
  return across > SWIPE_START_DISTANCE && across > SWIPE_START_SLOPE * Math.abs(travelY) ? 'swipe' : 'pull';
}

export function swipeCommits(travel: number, speed: number, width: number): boolean {
  'worklet';
  return Math.abs(travel) > SWIPE_WIDTH_SHARE * width || Math.abs(speed) > SWIPE_SPEED;
}

/**
 * Pull and speed keep their sign, so an upward flick doesn't dismiss, however fast it is.
 */
export function dismisses(drag: Drag, pulled: number, speed: number): boolean {
  'worklet';
  return drag === 'pull' && (pulled > DISMISS_DISTANCE || speed > DISMISS_SPEED);
}
