/*
 * Checks the estimate of the server's time with simulated answers, over random leads and trip
 * times and for answers that contradict each other. The phone's clock is faked, and `answer` moves
 * it on by each round trip.
 */
import fc from 'fast-check';

let clock: typeof import('./serverClock');
const SECOND_MS = 1000;
const START = Date.UTC(2026, 5, 1);

beforeEach(() => {
  jest.useFakeTimers({ now: START });
  // The module keeps its lead and its doubt between calls, so each test needs a fresh copy.
  jest.isolateModules(() => {
    clock = jest.requireActual<typeof clock>('./serverClock');
  });
});
afterEach(() => void jest.useRealTimers());

/** An answer of a server that is `lead` ahead of the phone. */
function answer(lead: number, there = 80, back = 120) {
  const sentAt = Date.now();
  const date = Math.floor((sentAt + there + lead) / SECOND_MS) * SECOND_MS;
  jest.setSystemTime(sentAt + there + back);
  clock.noteServerTime(date, sentAt, Date.now());
}

const error = (lead: number) => Math.abs(clock.serverNow() - Date.now() - lead);

test('a phone that is right keeps its time, and one that is wrong gets the server’s, whatever the line is like', () => {
  const trip = fc.integer({ min: 0, max: 20_000 });
  fc.assert(
    fc.property(
      fc.integer({ min: -400 * 86_400, max: 400 * 86_400 }),
      fc.array(fc.tuple(trip, trip), { minLength: 1, maxLength: 12 }),
      (seconds, trips) => {
        jest.isolateModules(() => {
          clock = jest.requireActual<typeof clock>('./serverClock');
        });
        const lead = seconds * SECOND_MS;
        for (const [there, back] of trips) answer(lead, there, back);
        const shortest = Math.min(...trips.map(([there, back]) => there + back));
        // An answer leaves a range as wide as its round trip, plus the header's second and 500 ms
        // of tolerance on either side: 200 ms gives 2200.
        expect(error(lead)).toBeLessThanOrEqual(lead === 0 ? 0 : shortest + 2 * SECOND_MS);
      },
    ),
  );
});

test('one answer from a cache changes nothing, and a clock that is put right is followed', () => {
  answer(0);
  answer(-3_600_000);
  expect(error(0)).toBe(0);
  expect([clock.surelyNow(), clock.undoubtedNow()]).toEqual([Date.now(), 0]);
  // An answer that fits clears the doubt, so the next stale one counts as a first again.
  answer(0);
  expect(clock.undoubtedNow()).toBe(Date.now());
  answer(-3_600_000);
  expect(error(0)).toBe(0);

  jest.setSystemTime(Date.now() + 600_000);
  answer(-600_000);
  answer(-600_000);
  expect(error(-600_000)).toBeLessThan(2 * SECOND_MS);
});
