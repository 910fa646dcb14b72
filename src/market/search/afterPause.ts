import { delay } from 'es-toolkit';

/** A fetcher for `useLoad` that waits first, and asks for nothing when its key changes meanwhile. */
export const afterPause =
  <Data>(pauseMs: number, request: () => Promise<Data>) =>
  async (signal: AbortSignal) => {
    await delay(pauseMs, { signal });
    return request();
  };
