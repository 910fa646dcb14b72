/** Turns a recorder's level samples into a waveform of `length` bars, each the peak of its stretch. */
export function downsample(levels: readonly number[], length = 40): number[] {
  if (levels.length === 0) return [];
  const startOf = (bar: number) => Math.floor((bar * levels.length) / length);

  return Array.from({ length }, (_, bar) => {
    const start = startOf(bar);
    const peak = Math.max(...levels.slice(start, Math.max(start + 1, startOf(bar + 1))));
    return Math.round((peak || 0) * 100) / 100;
  });
}
