import { noop } from 'es-toolkit';

import { storedRecord } from '@/core/storage/storedRecord';
import { createQueue } from '@/lib/createQueue';
import { createStore } from '@/lib/createStore';

import { type MusicTrack, readMusicTracks } from './MusicTrack';

const MAX_SAVED = 200;

const stored = storedRecord('cq_music_saved_v1', readMusicTracks);
const inTurn = createQueue();

/** Newest first, and absent until it has been read. The list belongs to the phone, not to an account. */
export const savedTracks = createStore<MusicTrack[] | undefined>(undefined);

async function readOnce(): Promise<MusicTrack[]> {
  const tracks = savedTracks.get() ?? (await stored.readOr([]));
  savedTracks.set(tracks);
  return tracks;
}

const changeSaved = (change: (tracks: MusicTrack[]) => MusicTrack[]) =>
  inTurn(async () => {
    const next = change(await readOnce());
    savedTracks.set(next);
    // When the storage fails, the change still holds until the app closes.
    await stored.update((tracks = []) => change(tracks)).catch(noop);
    return next;
  });

const withoutUsage = ({ usageCount, ...rest }: MusicTrack): MusicTrack => rest;

export const loadSavedTracks = () => inTurn(readOnce);

export const toggleSavedTrack = (track: MusicTrack) =>
  changeSaved((tracks) =>
    tracks.some(({ id }) => id === track.id)
      ? tracks.filter(({ id }) => id !== track.id)
      : [withoutUsage(track), ...tracks].slice(0, MAX_SAVED),
  );

export const updateSavedTrack = (track: MusicTrack) =>
  changeSaved((tracks) => tracks.map((saved) => (saved.id === track.id ? withoutUsage(track) : saved)));

/** What one member paid for must not pass to the next. */
export async function relockSavedTracks(): Promise<void> {
  if (!(await loadSavedTracks()).some(({ isPremium }) => isPremium)) return;
  await changeSaved((tracks) =>
    tracks.map((saved) => (saved.isPremium ? { ...saved, locked: true, url: undefined } : saved)),
  );
}
