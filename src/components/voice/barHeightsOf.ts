/*
 * Samples a waveform of whatever length into 32 bar heights of at most 26, or draws a sine pattern
 * without one.
 */
import { clamp, range } from 'es-toolkit';

const BAR_COUNT = 32;

export function barHeightsOf(waveform: readonly number[] = []): number[] {
  const levelAt = (bar: number) =>
    waveform.length === 0
      ? 0.25 + 0.15 * Math.sin(1.7 * bar)
      : clamp(waveform[Math.floor((bar / BAR_COUNT) * waveform.length)] ?? 0, 0.12, 1);
  return range(BAR_COUNT).map((bar) => 4 + 22 * levelAt(bar));
}
