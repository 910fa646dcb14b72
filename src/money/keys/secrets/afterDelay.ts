import { appState } from '@/platform/appState';

/**
 * Runs `work` once, when the time has passed and the app is in front. Android pauses timers in the
 * background, so overdue work runs on the return. Answers the function that calls it off.
 */
export function afterDelay(delayMs: number, work: () => void): () => void {
  const dueAt = Date.now() + delayMs;
  let hasFired = false;

  function runIfDue() {
    if (appState.current() !== 'active' || (!hasFired && Date.now() < dueAt)) return;
    cancel();
    work();
  }
  const stopWatching = appState.subscribe(runIfDue);
  const timer = setTimeout(() => {
    hasFired = true;
    runIfDue();
  }, delayMs);

  function cancel() {
    clearTimeout(timer);
    stopWatching();
  }
  return cancel;
}
