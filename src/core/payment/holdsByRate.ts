/** How far a rate may move on between the look and the tap. */
const MAX_DRIFT = 0.01;

/** Whether a price that follows a rate is still the one that was shown: it costs no more, or only a little. */
export const holdsByRate = (now: number, shown: number): boolean =>
  now - shown <= MAX_DRIFT * Math.abs(shown);
