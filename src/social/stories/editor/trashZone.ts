/** The fraction of the canvas height at which the bin's zone begins. */
export const TRASH_ZONE = 0.86;

const CENTRE_BELOW_ZONE_PX = 29;
const REACH_PX = 40;

export function isOverTrash(x: number, y: number, width: number, height: number): boolean {
  'worklet';
  return height > 0 && Math.hypot(x - width / 2, y - (height * TRASH_ZONE + CENTRE_BELOW_ZONE_PX)) < REACH_PX;
}
