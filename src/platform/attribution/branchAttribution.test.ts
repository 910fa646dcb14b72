/*
 * Runs the attribution adapter against a fake service that keeps its last answer and repeats it to
 * each new subscriber. A reload leaves a mark that the next subscription takes, and this decides
 * whether a repeated answer is old. Both tests depend on that order.
 */
import { delay } from 'es-toolkit/promise';

import { updates } from '@/platform/updates';

import { branchAttribution } from './branchAttribution';

type Answer = { error: string | null; params?: Record<string, unknown> };

/** The service, which hands its last answer, if it has one by then, to each new run of the script. */
const mockService = {
  last: undefined as Answer | undefined,
  listener: undefined as ((answer: Answer) => unknown) | undefined,
};

// Jest lifts this above the imports, and lets the factory use outer variables only if their names
// begin with `mock`.
jest.mock('react-native-branch', () => ({
  __esModule: true,
  default: {
    subscribe(listener: (answer: Answer) => unknown) {
      mockService.listener = listener;
      const { last } = mockService;
      if (last) listener({ ...last, params: { ...last.params, '+rn_cached_initial_event': true } });
      return () => {};
    },
  },
}));

async function answer(ref: string, error: string | null = null) {
  mockService.last = { error, params: { ref } };
  // The adapter's listener is async, so its work must finish before the test goes on.
  await mockService.listener?.(mockService.last);
}

it('reports the link that started the app and each later one, but none again after a reload', async () => {
  const listener = jest.fn();
  const refs = () => listener.mock.calls.map(([data]) => data.ref);

  // Comes before anyone listens, so it arrives as a cached answer, yet counts as new without a
  // reload.
  await answer('FIRST');
  branchAttribution.subscribe(listener);
  await answer('LOST', 'No network');
  await answer('SECOND');
  expect(refs()).toEqual(['FIRST', 'SECOND']);

  await updates.reload();
  // SECOND is repeated here and must be withheld.
  branchAttribution.subscribe(listener);
  await answer('THIRD');
  expect(refs()).toEqual(['FIRST', 'SECOND', 'THIRD']);
});

it('reports the link of the next start also when a reload found the service without an answer', async () => {
  mockService.last = undefined;
  await updates.reload();
  // Takes the reload's mark although no answer exists, so NEW is not mistaken for an old one
  // below.
  branchAttribution.subscribe(jest.fn());
  await delay(0);

  mockService.last = { error: null, params: { ref: 'NEW' } };
  const listener = jest.fn();
  branchAttribution.subscribe(listener);
  await delay(0);
  expect(listener).toHaveBeenCalledWith(expect.objectContaining({ ref: 'NEW' }));
});
