import { Children, type ReactNode, useEffectEvent, useLayoutEffect, useState } from 'react';

import { createTurns, type Turns } from '@/lib/createTurns';
import { useOnReturn } from '@/lib/useOnReturn';
import { TurnContext } from '@/lib/useTurn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { StyleSheet, View } from '@/ui/primitives';

/** Stands for what is above the rows. */
const ABOVE = -1;

interface Props {
  /** The rows, from top to bottom. Each says by `useTurn` that it still loads. */
  children: ReactNode;
  /** Drawn in place of the rows that wait. */
  skeleton?: ReactNode;
  /** False while something above these rows still loads. */
  mayShow?: boolean;
  /** Told whether all rows show, for what stands below them. */
  onSettled?: (isSettled: boolean) => void;
}

/** Shows each row once those above it have loaded, so that nothing moves that can already be tapped. */
export function InTurn({ children, skeleton, mayShow = true, onSettled }: Props) {
  // The rows say what they load as soon as they are there, before anything is drawn.
  const [state, setState] = useState<Turns>();
  const [turns] = useState(() => createTurns(setState));
  const isSettled = state?.current === Infinity;
  const report = useEffectEvent((settled: boolean) => onSettled?.(settled));

  useLayoutEffect(() => (mayShow ? undefined : turns.hold(ABOVE)), [mayShow, turns]);
  useLayoutEffect(() => {
    turns.start();
    return turns.stop;
  }, [turns]);
  useLayoutEffect(() => report(isSettled), [isSettled]);
  useOnReturn(useIsWatched(), turns.forgive);

  return (
    <>
      {Children.map(children, (row, place) =>
        row ? (
          <Row
            turns={turns}
            place={place}
            isLate={state?.late.includes(place) ?? false}
            isWaiting={state !== undefined && place >= state.current}
          >
            {row}
          </Row>
        ) : null,
      )}
      {!isSettled && skeleton}
    </>
  );
}

interface RowProps {
  turns: ReturnType<typeof createTurns>;
  place: number;
  isLate: boolean;
  isWaiting: boolean;
  children: ReactNode;
}

function Row({ turns, place, isLate, isWaiting, children }: RowProps) {
  const [turn] = useState(() => ({ hold: () => turns.hold(place), giveUp: () => turns.giveUp(place) }));
  return (
    <TurnContext value={{ ...turn, isLate }}>
      <View aria-hidden={isWaiting} style={isWaiting ? styles.waiting : styles.shown}>
        {children}
      </View>
    </TurnContext>
  );
}

const styles = StyleSheet.create({
  // It loads and is laid out all the same, so that it shows at once. A list inside needs its room for that.
  waiting: { ...StyleSheet.absoluteFill, opacity: 0, overflow: 'hidden', pointerEvents: 'none' },
  // A row that draws nothing leaves no gap.
  shown: { display: 'contents' },
});
