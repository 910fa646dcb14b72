export interface Latest {
  /** Supersedes the request before. Once the signal is aborted, its answer must be dropped. */
  begin: () => AbortSignal;
  cancel: () => void;
  /** One has begun in this very moment, and knows all there is to know. */
  hasJustBegun: () => boolean;
}

/** "The latest request wins", for code outside components. Components use `useLoad`. */
export function createLatest(): Latest {
  let current: AbortController | undefined;
  let isNew = false;

  return {
    begin() {
      current?.abort();
      current = new AbortController();
      isNew = true;
      void Promise.resolve().then(() => (isNew = false));
      return current.signal;
    },
    cancel: () => current?.abort(),
    hasJustBegun: () => isNew,
  };
}
