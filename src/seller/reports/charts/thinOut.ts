/** As many of the ticks as fit beside each other, evenly spread. */
export function thinOut<Tick>(ticks: readonly Tick[], width: number, labelWidth: number): Tick[] {
  const step = Math.max(1, Math.ceil((ticks.length * labelWidth) / Math.max(width, 1)));
  return ticks.filter((_tick, index) => index % step === 0);
}
