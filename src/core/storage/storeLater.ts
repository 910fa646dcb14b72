import { delay } from 'es-toolkit';

const PAUSE_MS = 10_000;

/** For what the phone refused to store, and cannot do without at its next start. It ends once it `isOutdated`. */
export async function storeLater(store: () => Promise<unknown>, isOutdated: () => boolean) {
  let isStored = false;
  while (!isStored) {
    await delay(PAUSE_MS);
    if (isOutdated()) return;
    isStored = await store().then(
      () => true,
      () => false,
    );
  }
}
