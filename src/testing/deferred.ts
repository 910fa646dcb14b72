/** A fake asynchronous function whose calls the test settles by hand, in any order. */
export function deferredCalls<Result, Args extends unknown[] = unknown[]>() {
  const calls: (PromiseWithResolvers<Result> & { args: Args })[] = [];

  function fn(...args: Args) {
    const call = { ...Promise.withResolvers<Result>(), args };
    calls.push(call);
    return call.promise;
  }

  return { fn, calls };
}
