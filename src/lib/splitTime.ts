/** A length of time in whole days, hours, minutes and seconds. All are 0 for one that has passed or is none. */
export function splitTime(ms: number) {
  const seconds = ms > 0 && ms < Infinity ? Math.floor(ms / 1000) : 0;
  const minutes = Math.floor(seconds / 60);
  const hours = Math.floor(minutes / 60);
  return { d: Math.floor(hours / 24), h: hours % 24, m: minutes % 60, s: seconds % 60 };
}
