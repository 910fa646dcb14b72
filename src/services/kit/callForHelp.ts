import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { showAlert } from '@/platform/alert';
import { links } from '@/platform/links';
import { corvXStrings } from '@/services/rides/corvXStrings';
import { emergencyNumberOf } from '@/services/rides/rideSteps';

import { type Point, preciseLocation } from './preciseLocation';

/**
 * Asks, dials, and only then looks for the position: the call never waits for it. `send` tells the service, with no
 * position when there is no permission.
 */
export function callForHelp(rideNumber: string | undefined, send: (position?: Point) => Promise<unknown>) {
  const strings = getPack(corvXStrings);
  const n = emergencyNumberOf(rideNumber);

  async function call() {
    // Whoever is in danger gets no message about what did not work.
    await links.open(`tel:${n}`).catch(() => undefined);
    const position = await preciseLocation(false).catch(() => undefined);
    await send(position).catch(() => undefined);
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
