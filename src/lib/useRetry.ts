import { useInterval } from './useInterval';
import type { Load } from './useLoad';

const RETRY_MS = 5000;

/** Loads again after a failure, where a screen just leaves out what is missing, with no button to ask for it. */
export function useRetry({ status, reload }: Pick<Load<unknown>, 'status' | 'reload'>) {
  useInterval(reload, status === 'failed' ? RETRY_MS : null);
}
