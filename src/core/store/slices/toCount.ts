/** Counts also arrive as numeric text; a missing or unreadable one is 0. */
export function toCount(value: unknown): number {
  const count = Number(value);
  return Number.isFinite(count) ? count : 0;
}
