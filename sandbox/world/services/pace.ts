import { createState, later } from '../../kit/state.ts';

/** Kitchens, couriers and drivers without a member behind them go on by themselves, unless a test holds them. */
export const pace = createState(() => ({ isHeld: false }));

export const goOnIn = (seconds: number, work: () => void) =>
  later(seconds * 1000, () => {
    if (!pace().isHeld) work();
  });
