import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { currentPosition } from '@/maps/places/devicePosition';
import { appState } from '@/platform/appState';

import { postLivePosition, saysNoneRuns } from './liveApi';
import { forgetShares, latestExpiry, liveState } from './liveShares';

const INTERVAL_MS = 8000;

const isReporting = createAccountStore(() => false);
let stopLoop: (() => void) | undefined;

async function report() {
  if (appState.current() !== 'active' || isReporting.get()) return;
  if (!latestExpiry()) return reportLoop.stop();

  const isSameMember = watchAccount();
  isReporting.set(true);
  try {
    const position = await currentPosition(false);
    // The member may have stopped meanwhile, or another one signed in.
    if (!position || !isSameMember() || !latestExpiry()) return;
    const known = [...liveState.get().mine.keys()];
    // One that began meanwhile goes on.
    if (saysNoneRuns(await postLivePosition(position))) forgetShares(known);
    if (!latestExpiry()) reportLoop.stop();
  } catch {
    // The next tick tries again.
  } finally {
    if (isSameMember()) isReporting.set(false);
  }
}

/** Reports the member's position while the app is in front, where the phone has no background service. */
export const reportLoop = {
  start() {
    if (stopLoop) return;
    const timer = setInterval(() => void report(), INTERVAL_MS);
    const unsubscribe = appState.subscribe((status) => status === 'active' && void report());
    stopLoop = () => {
      clearInterval(timer);
      unsubscribe();
    };
  },
  stop() {
    stopLoop?.();
    stopLoop = undefined;
  },
};
