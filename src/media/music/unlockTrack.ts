/*
 * Covers the steps of buying a track: asking for consent at its price, paying for it, and
 * explaining a refusal. After payment the change is noted for the lists and written over the saved
 * copy before the track is returned, so both know it as unlocked.
 */
import { readFailure } from '@/core/http/readFailure';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';

import { unlockMusicTrack } from './musicApi';
import { musicStrings } from './musicStrings';
import type { MusicTrack } from './MusicTrack';
import { updateSavedTrack } from './savedTracks';
import { trackChanges } from './trackChanges';

export function confirmUnlock({ title, priceRavud: price }: MusicTrack): Promise<boolean> {
  const strings = getPack(musicStrings);
  return confirmAlert({
    title: strings.musicPremiumTitle,
    message: fill(strings.musicPremiumBody, { title, price }),
    confirmText: fill(strings.musicUnlockFor, { price }),
    cancelText: getStrings().cancel,
  });
}

/** Pays for a track and answers it unlocked, or null when the server left it locked. */
export async function unlockTrack(track: MusicTrack): Promise<MusicTrack | null> {
  // When the answer carries no address, the one the track already had is kept.
  const { unlocked, url = track.url } = await unlockMusicTrack(track.id);
  if (!unlocked) return null;
  const opened = { ...track, locked: false, url };
  trackChanges.note(track.id, { locked: false, url });
  await updateSavedTrack(opened);
  return opened;
}

export function explainUnlockRefusal(error: unknown) {
  const strings = getPack(musicStrings);
  // Just this code leads to the text about the balance. A failure without a message is tested as
  // empty text and gets the retry text.
  const lacksFunds = /INSUFFICIENT_BALANCE/i.test(readFailure(error).serverMessage ?? '');
  showAlert({
    title: strings.musicUnlockFailed,
    message: lacksFunds ? strings.musicUnlockNoBalance : strings.musicUnlockRetry,
  });
}
