import { createAccountStore } from './createAccountStore';

/** Callers that ask while `request` is under way get that same promise, whatever their arguments. */
export function createSharedRequest<Args extends unknown[], Result>(
  request: (...args: Args) => Promise<Result>,
) {
  const inFlight = createAccountStore<Promise<Result> | null>(() => null);

  return (...args: Args): Promise<Result> => {
    const shared: Promise<Result> =
      inFlight.get() ??
      request(...args).finally(() => inFlight.update((now) => (now === shared ? null : now)));
    inFlight.set(shared);
    return shared;
  };
}
