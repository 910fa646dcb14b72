/*
 * Plays the loading of a page's rows against fake timers. Both tests write what `onChange` reports
 * to the same `turns`, so it holds the latest report of either.
 */
import { createTurns, type Turns } from './createTurns';

let turns: Turns | undefined;
const { start, hold, forgive, stop } = createTurns((next) => (turns = next));

beforeEach(() => void jest.useFakeTimers());
afterEach(stop);

it('lets each row wait for those above it, but not for ever, nor twice', () => {
  const [banners, shelf, books] = [hold(1), hold(3), hold(5)];
  start();
  expect(turns).toEqual({ current: 1, late: [] });

  shelf();
  expect(turns?.current).toBe(1);
  banners();
  expect(turns?.current).toBe(5);
  // Row 1 has shown already, so loading again does not move the turn back from 5.
  hold(1);
  expect(turns?.current).toBe(5);

  jest.advanceTimersByTime(4000);
  expect(turns).toEqual({ current: Infinity, late: [5, 1] });
  books();
  expect(turns?.late).toEqual([5, 1]);
  forgive();
  expect(turns).toEqual({ current: Infinity, late: [1] });
});

it('shows all rows when not one of them loads, and lets them come late', () => {
  const offline = createTurns((next) => (turns = next));
  const shelf = offline.hold(1);
  offline.start();
  jest.advanceTimersByTime(4000);
  expect(turns).toEqual({ current: Infinity, late: [] });
  // Nothing is awaited any more, so this starts no new timer that could mark rows late.
  shelf();
  jest.advanceTimersByTime(4000);
  expect(turns?.late).toEqual([]);
});
