/*
 * Synthesises the catalogue's tunes from sine waves. `playTrack` walks through the track in eighth
 * notes and mixes each voice into one shared buffer, which `makeMedia.ts` pipes to ffmpeg as raw
 * 32-bit floats. Nothing is random, so a name gives the same samples each time.
 */
import { cycle } from '../../kit/seeding.ts';
import { TRACK_DURATION_MS, type TrackName } from '../catalogue.ts';

export const SAMPLE_RATE = 32_000;

/** `key` is a MIDI note; `chords` are steps of its major scale, one for each bar. */
const TUNES: Record<
  TrackName,
  { bpm: number; key: number; chords: number[]; melody: number[]; drums: boolean }
> = {
  'golden-hour': { bpm: 84, key: 60, chords: [3, 2, 1, 0], melody: [0, 4, 6, 4, 2, 7, 6, 4], drums: true },
  'night-drive': { bpm: 108, key: 57, chords: [5, 3, 0, 4], melody: [0, 7, 4, 7, 2, 7, 4, 9], drums: true },
  'open-water': { bpm: 100, key: 62, chords: [0, 4, 5, 3], melody: [4, 2, 0, 2, 4, 7, 4, 2], drums: true },
  'first-snow': { bpm: 62, key: 65, chords: [0, 5, 3, 4], melody: [0, 4, 7, 9, 7, 4, 2, 4], drums: false },
  'sunday-market': { bpm: 96, key: 55, chords: [0, 3, 1, 4], melody: [0, 2, 4, 7, 4, 2, 4, 2], drums: false },
  updraft: { bpm: 122, key: 59, chords: [3, 4, 5, 0], melody: [7, 4, 7, 9, 7, 4, 2, 4], drums: true },
};

const MAJOR_SCALE = [0, 2, 4, 5, 7, 9, 11];
const sine = (hertz: number, seconds: number) => Math.sin(2 * Math.PI * hertz * seconds);

/** Mono samples of a small tune: a plucked melody over a bass, a pad and perhaps a drum. */
export function playTrack(name: TrackName): Float32Array {
  const { bpm, key, chords, melody, drums } = TUNES[name];
  const samples = new Float32Array((SAMPLE_RATE * TRACK_DURATION_MS) / 1000);
  // Counts semitones from MIDI note 69, which is 440 Hz. Steps past the scale move up an octave:
  // with key 60, step 9 is 60 + 4 + 12 = 76, about 659 Hz.
  const pitch = (step: number) =>
    440 * 2 ** ((key + cycle(MAJOR_SCALE, step) + 12 * Math.floor(step / 7) - 69) / 12);
  const eighth = 30 / bpm;

  function add(start: number, length: number, voice: (seconds: number) => number): void {
    // `subarray` is a view, so writing to it adds to `samples`, and it stops at the end of the
    // track, which cuts late notes short. The ramps of 100 samples in and 800 out keep notes from
    // clicking.
    const part = samples.subarray(
      Math.round(start * SAMPLE_RATE),
      Math.round((start + length) * SAMPLE_RATE),
    );
    part.set(
      part.map(
        (sample, i) => sample + voice(i / SAMPLE_RATE) * Math.min(1, i / 100, (part.length - i) / 800),
      ),
    );
  }

  // Eight steps make a bar, and the chord changes with the bar. At 84 bpm an eighth lasts about
  // 0.357 s, so a bar takes about 2.86 s.
  for (let step = 0; step * eighth * 1000 < TRACK_DURATION_MS; step++) {
    const start = step * eighth;
    const chord = cycle(chords, Math.floor(step / 8));
    const note = pitch(chord + cycle(melody, step));
    add(
      start,
      1.4,
      (t) => 0.16 * Math.exp(-4 * t) * (sine(note, t) + 0.35 * Math.exp(-6 * t) * sine(note * 2, t)),
    );
    if (step % 4 === 0) add(start, eighth * 4, (t) => 0.18 * Math.exp(-1.5 * t) * sine(pitch(chord) / 4, t));
    if (step % 8 === 0)
      for (const third of [0, 2, 4])
        add(start, eighth * 8, (t) => 0.04 * Math.min(1, t * 2) * sine(pitch(chord + third) / 2, t));
    if (drums && step % 2 === 0)
      add(start, 0.2, (t) => 0.28 * Math.exp(-18 * t) * sine(50 + 60 * Math.exp(-30 * t), t));
  }
  return samples;
}
