export interface Latest {
  /** Supersedes the request before. Once the signal is aborted, its answer must be dropped. */
  begin: () => AbortSignal;
  cancel: () => void;
}

/** "The latest request wins", for code outside components. Components use `useLoad`. */
export function createLatest(): Latest {
  let current: AbortController | undefined;

  return {
    begin() {
      current?.abort();
      current = new AbortController();
      return current.signal;
    },
    cancel: () => current?.abort(),
  };
}
