import { noop } from 'es-toolkit';

import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { showAlert } from '@/platform/alert';
import { links } from '@/platform/links';
import { corvXStrings } from '@/services/rides/corvXStrings';
import { emergencyNumberOf } from '@/services/rides/rideSteps';

import { type Point, preciseLocation } from './preciseLocation';

/**
 * Asks, dials, and tells the service at once. The call never waits for the position: that is looked for while the member
 * reads the question, since behind the dialler no app may read one. `send` gets none without the permission, or when it
 * was not found by then.
 */
export function callForHelp(rideNumber: string | undefined, send: (position?: Point) => Promise<unknown>) {
  const strings = getPack(corvXStrings);
  const n = emergencyNumberOf(rideNumber);

  let position: Point | undefined;
  void preciseLocation(false).then((found) => (position = found), noop);

  async function call() {
    // Whoever is in danger gets no message about what did not work.
    await links.open(`tel:${n}`).catch(noop);
    await send(position).catch(noop);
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
