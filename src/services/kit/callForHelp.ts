import { delay, noop, retry } from 'es-toolkit';

import { isVerdict } from '@/core/http/readFailure';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { MINUTE_MS } from '@/lib/durations';
import { showAlert } from '@/platform/alert';
import { links } from '@/platform/links';
import { corvXStrings } from '@/services/rides/corvXStrings';
import { emergencyNumberOf } from '@/services/rides/rideSteps';

import { type Point, preciseLocation } from './preciseLocation';

const LONGEST_PAUSE_MS = 10_000;
/** In a tunnel the phone finds nothing for long. */
const LOCATING_MS = 1000;
/** The phone may sleep in between, and by then the ride is over. */
const LASTS_MS = 15 * MINUTE_MS;

/**
 * Asks, dials, and tells the service at once. Neither waits for the position: that is looked for while the member reads
 * the question, since behind the dialler no app may read one for long. `send` gets none without the permission, and is
 * called again once it is found.
 */
export function callForHelp(rideNumber: string | undefined, send: (position?: Point) => Promise<unknown>) {
  const strings = getPack(corvXStrings);
  const n = emergencyNumberOf(rideNumber);
  const isSameMember = watchAccount();

  let position: Point | undefined;
  const locate = () => preciseLocation(false).then((found) => (position = found), noop);
  let located = locate();

  async function call() {
    const calledAt = Date.now();
    let told: Point | undefined;

    /** They were promised that the service hears where they are, so a bad line does not end it. */
    async function tell() {
      let hasFailed = false;
      async function attempt() {
        if (hasFailed) {
          // The car drives on meanwhile.
          located = locate();
          await Promise.race([located, delay(LOCATING_MS)]);
        }
        hasFailed = true;
        if (!isSameMember() || Date.now() - calledAt >= LASTS_MS) return;
        told = position;
        await send(told);
      }
      // Whoever is in danger gets no message about what did not work.
      await retry(attempt, {
        delay: (failures) => Math.min(1000 * 2 ** failures, LONGEST_PAUSE_MS),
        shouldRetry: (error) => !isVerdict(error),
      }).catch(noop);
    }

    await links.open(`tel:${n}`).catch(noop);
    await tell();
    await located;
    if (position !== told) await tell();
  }

  showAlert({
    title: strings.sosTitle,
    message: fill(strings.sosText, { n }),
    buttons: [
      { text: strings.back, style: 'cancel' },
      { text: fill(strings.sosCall, { n }), style: 'destructive', onPress: () => void call() },
    ],
  });
}
