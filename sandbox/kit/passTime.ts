/*
 * Moves the process's clock by putting a proxy in place of the global Date, which adds an offset
 * to the real time until the next reset.
 */
import { catchUp, onReset } from './state.ts';

const RealDate = Date;
let aheadMs = 0;
const now = () => RealDate.now() + aheadMs;

const MovedDate = new Proxy(RealDate, {
  construct: (target, given, made) => Reflect.construct(target, given.length > 0 ? given : [now()], made),
  get: (target, key) => (key === 'now' ? now : Reflect.get(target, key)),
});

/** Moves the clock of this process on. */
export function passTime(ms: number): void {
  aheadMs += ms;
  globalThis.Date = MovedDate;
  // Has to come after the swap, since it compares with Date.now().
  catchUp();
}

onReset(() => {
  if (aheadMs === 0) return;
  aheadMs = 0;
  globalThis.Date = RealDate;
});
