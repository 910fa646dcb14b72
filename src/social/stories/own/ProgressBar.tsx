/*
 * Draws one bar for each entry of tickMs. Every bar keeps its own percent and timer from the
 * moment it is mounted, so the bars do not wait for one another.
 */
import { useReducer } from 'react';

import { cycleAt } from '@/lib/cycleAt';
import { useInterval } from '@/lib/useInterval';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const COLORS = [P.red, P.yellow, P.info, P.white] as const;

interface Progress {
  percent: number;
  isRunning: boolean;
}

/**
 * Sets no upper limit itself: whoever dispatches must send STOP_PROGRESS once percent is 100.
 */
export function progressReducer(state: Progress, { type }: { type: 'PROGRESS' | 'STOP_PROGRESS' }): Progress {
  return type === 'PROGRESS' ? { ...state, percent: state.percent + 1 } : { ...state, isRunning: false };
}

/** A row of bars for a player that counts in percent. The present one animates its bars instead. */
export function ProgressBar({ tickMs }: { tickMs: readonly number[] }) {
  // The key is the place, so a bar whose duration changes keeps the percent it has reached.
  return (
    <View style={styles.row}>
      {tickMs.map((duration, place) => (
        <ProgressItem key={place} duration={duration} color={cycleAt(COLORS, place)} />
      ))}
    </View>
  );
}

/** Gains one percent each `duration`, in ms. */
function ProgressItem({ duration, color }: { duration: number; color: string }) {
  // A duration of 70 fills the bar in 100 ticks, or 7 seconds. The tick after that finds 100 and
  // sends STOP_PROGRESS, and the interval then gets null for its delay.
  const [{ percent, isRunning }, dispatch] = useReducer(progressReducer, { percent: 0, isRunning: true });
  useInterval(
    () => dispatch({ type: percent < 100 ? 'PROGRESS' : 'STOP_PROGRESS' }),
    isRunning ? duration : null,
  );

  return (
    <View role="progressbar" aria-valuenow={percent} style={styles.track}>
      <View style={[styles.fill, { width: `${percent}%`, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  track: { flex: 1, height: 3, borderRadius: 2, backgroundColor: P.line, overflow: 'hidden' },
  fill: { height: '100%' },
});
