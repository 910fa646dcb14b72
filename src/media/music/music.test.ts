/*
 * Checks the music helpers in two groups: first plain functions on fixed values, then calls to the
 * track library and song search, made as a signed-in member in the sandbox. The second group
 * shares the savedTracks store, which is reset before each test so that one test's tracks do not
 * reach the next.
 */
import { searchFailureKey, searchSpotify } from '@/media/music/spotify/searchSpotify';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { genreStyle } from './genreStyle';
import { fetchMusicTrack, fetchMusicTracks } from './musicApi';
import { clipProgress, initialClip, toPostMusic } from './musicClip';
import { fmtCount } from './musicFormats';
import { musicOfFiles } from './musicOfFiles';
import type { MusicTrack } from './MusicTrack';
import { loadSavedTracks, relockSavedTracks, savedTracks, toggleSavedTrack } from './savedTracks';
import { unlockTrack } from './unlockTrack';
import { waveformBars } from './waveformBars';

const sandbox = setUpSandbox();

/**
 * Its 60 seconds matter below: they set how late a clip may start.
 */
const song: MusicTrack = {
  id: 7,
  title: 'Tide',
  artist: 'Ilse',
  durationSec: 60,
  url: 'https://a.example/7.mp3',
  isPremium: false,
  locked: false,
  priceRavud: 0,
};

// Covers both sides of each change in rounding. 1250 keeps a decimal, 15,500 has none, and a text
// that is no number counts as 0.
it.each([
  [999, '999'],
  [1049, '1K'],
  [1250, '1.3K'],
  [15_500, '16K'],
  [999_999, '1000K'],
  [12_500_000, '13M'],
  ['many', '0'],
])('writes the count %p as %p', (value, text) => expect(fmtCount(value)).toBe(text));

it('styles a cover by genre, else by id', () => {
  expect(genreStyle(' Happy ', 3)).toEqual({ color: '#FABE00', icon: 'sun', dark: true });
  expect(genreStyle('polka', 7)).toMatchObject({ color: '#FABE00', icon: 'music' });
});

// A trackId of 0 names no track and is passed over, while '42' is read as the number 42.
it('finds the first real track of a post', () => {
  expect(musicOfFiles([{ music: { trackId: 0 } }, { music: { trackId: '42' } }])).toEqual({ trackId: 42 });
});

it('draws the same bars for a track every time', () => {
  expect(waveformBars(1, 4).map((level) => level.toFixed(4))).toEqual([
    '0.5351',
    '0.3828',
    '0.4260',
    '0.5747',
  ]);
});

// In the second case a clip of 30 seconds may start at 60 - 30 = 30 at the latest, so 50 becomes
// 30. A video never writes durationSec, and writes the music volume, even a full one, once its own
// sound is kept.
it.each([
  [false, { startSec: 12.6 }, { startSec: 13 }],
  [
    false,
    { startSec: 50, clipSec: 30, musicVolume: 0.456 },
    { startSec: 30, durationSec: 30, musicVolume: 0.46 },
  ],
  [true, { clipSec: 8 }, { keepOriginal: false }],
  [true, { originalVolume: 0.5 }, { keepOriginal: true, originalVolume: 0.5, musicVolume: 1 }],
])('builds the music of a clip (video: %p, %j)', (isVideo, change, expected) => {
  const clip = { ...initialClip(7, { isVideo }), ...change };
  expect(toPostMusic(song, isVideo, clip)).toEqual({
    trackId: 7,
    title: 'Tide',
    artist: 'Ilse',
    startSec: 0,
    ...expected,
  });
});

// The clip runs from 10 to 25. 17.5 is halfway, 25 is already past the end, and 8.5 is more than
// the one second allowed before the start.
it('loops the preview over the clip', () => {
  expect([17.5, 25, 8.5].map((seconds) => clipProgress(seconds, 10, 15))).toEqual([0.5, null, null]);
});

describe('with the library', () => {
  beforeEach(async () => {
    savedTracks.set(undefined);
    await signInAs(sandbox, 'ava');
  });

  it('looks in the list for a track that fails, but not for one that is gone', async () => {
    expect(await fetchMusicTrack(999)).toBeNull();
    // A 404 is a final answer, so the list must not have been asked for.
    expect(await sandbox.requests('GET music/tracks')).toHaveLength(0);
    await sandbox.fail('GET music/tracks/1');
    expect(await fetchMusicTrack(1)).toMatchObject({ title: 'Golden Hour' });
  });

  it('keeps a saved premium track over a restart, unlocks it, and locks it for the next member', async () => {
    // Stands in for a restart: with the store's value gone, the result is what loadSavedTracks can
    // bring back without it.
    const afterRestart = () => {
      savedTracks.set(undefined);
      return loadSavedTracks();
    };
    const [premium = song] = await fetchMusicTracks({ q: 'Night Drive' });
    await toggleSavedTrack(premium);
    expect(await afterRestart()).toMatchObject([{ locked: true }]);

    await unlockTrack(premium);
    expect(await afterRestart()).toMatchObject([{ locked: false, url: expect.any(String) }]);

    await relockSavedTracks();
    expect(await afterRestart()).toMatchObject([{ locked: true, url: undefined }]);
  });

  it('tells a lost connection from a failed song search', async () => {
    // A dropped request and a failed one must lead to different message keys.
    await sandbox.drop('GET spotify/search');
    expect(await searchSpotify('tide').catch(searchFailureKey)).toBe('spOffline');
    await sandbox.fail('GET spotify/search');
    expect(await searchSpotify('tide').catch(searchFailureKey)).toBe('spError');
  });
});
