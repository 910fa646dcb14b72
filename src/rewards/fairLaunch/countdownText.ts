const SECOND_MS = 1000;
const MINUTE_MS = 60 * SECOND_MS;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;

const padded = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** "3d 04:05:06" */
export function countdownText(leftMs: number): string {
  const days = Math.floor(leftMs / DAY_MS);
  const parts = [
    (leftMs % DAY_MS) / HOUR_MS,
    (leftMs % HOUR_MS) / MINUTE_MS,
    (leftMs % MINUTE_MS) / SECOND_MS,
  ];
  return `${days}d ${parts.map(padded).join(':')}`;
}
