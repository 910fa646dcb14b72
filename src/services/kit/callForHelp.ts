import { noop, retry } from 'es-toolkit';

import { isVerdict } from '@/core/http/readFailure';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { showAlert } from '@/platform/alert';
import { links } from '@/platform/links';
import { corvXStrings } from '@/services/rides/corvXStrings';
import { emergencyNumberOf } from '@/services/rides/rideSteps';

import { type Point, preciseLocation } from './preciseLocation';

const LONGEST_PAUSE_MS = 10_000;
/** Some five minutes in all. */
const RETRIES = 32;

/**
 * Asks, dials, and tells the service at once. The call never waits for the position: that is looked for while the member
 * reads the question, since behind the dialler no app may read one. `send` gets none without the permission, or when it
 * was not found by then.
 */
export function callForHelp(rideNumber: string | undefined, send: (position?: Point) => Promise<unknown>) {
  const strings = getPack(corvXStrings);
  const n = emergencyNumberOf(rideNumber);
  const isSameMember = watchAccount();

  let position: Point | undefined;
  void preciseLocation(false).then((found) => (position = found), noop);

  async function call() {
    // Whoever is in danger gets no message about what did not work.
    await links.open(`tel:${n}`).catch(noop);
    // They were promised that the service hears where they are, so a bad line does not end it.
    await retry(async () => (isSameMember() ? send(position) : undefined), {
      retries: RETRIES,
      delay: (failures) => Math.min(1000 * 2 ** failures, LONGEST_PAUSE_MS),
      shouldRetry: (error) => !isVerdict(error),
    }).catch(noop);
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
