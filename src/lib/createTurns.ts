/** How long one row may keep the others waiting after the last of them has loaded. */
const PATIENCE_MS = 4000;

export interface Turns {
  /** The first row that still loads. Those below it wait; `Infinity` when none does. */
  current: number;
  /** The rows that the others no longer wait for. */
  late: readonly number[];
}

/** Lets the rows of a page show from top to bottom. One that has shown stays, also when it loads again. */
export function createTurns(onChange: (turns: Turns) => void) {
  const loading: number[] = [];
  let turns: Turns = { current: -1, late: [] };
  let patience: ReturnType<typeof setTimeout> | undefined;

  function advance(late = turns.late) {
    const awaited = loading.filter((row) => !late.includes(row));
    turns = { current: Math.max(turns.current, Math.min(Infinity, ...awaited)), late };
    onChange(turns);
  }

  function stop() {
    clearTimeout(patience);
  }

  function showAll() {
    turns = { ...turns, current: Infinity };
    onChange(turns);
  }

  return {
    /** To be called once the rows are there. While not one of them has loaded, it is the line that is slow, and no row. */
    start() {
      advance();
      if (turns.current < Infinity) patience = setTimeout(showAll, PATIENCE_MS);
    },
    stop,
    hold(row: number) {
      loading.push(row);
      return () => {
        loading.splice(loading.indexOf(row), 1);
        advance();
        stop();
        if (turns.current < Infinity) patience = setTimeout(() => advance([...loading]), PATIENCE_MS);
      };
    },
    /** It failed, and comes once the others have gone. */
    giveUp: (row: number) => advance([...turns.late, row]),
    /** A new visit: what came too late for the last one may show. */
    forgive: () => advance(turns.late.filter((row) => loading.includes(row))),
  };
}
