/*
 * Plays random sequences of what a member and their phone do against a film and two voice
 * messages, and checks the sound after each step. `openPhone` renders the players and keeps a
 * small model beside them: what was begun, whether the app is behind, whether the earphones cut
 * the film off. `act` takes one step and compares the fake players with that model. `run` then
 * ends whatever is still open and expects the film to play exactly if the member wants it to.
 */
import { act, render, renderHook } from '@testing-library/react-native';
import fc from 'fast-check';

import { useVoicePlayer } from '@/components/voice/useVoicePlayer';
import { areAlertsHeld } from '@/platform/heldAlerts';
import { device } from '@/testing/device';
import { fakes } from '@/testing/device/fakes';

import { audioSessionGuard, recordingGuard } from './audioSessionGuard';
import { VideoPlayer } from './VideoPlayer';

/** A film and two voice messages, and what a member and their phone do meanwhile. */
async function openPhone() {
  const film = { paused: false, muted: false };
  const view = await render(<VideoPlayer uri="film.mp4" {...film} />);
  const voices = await renderHook(() => ['1', '2'].map((id) => useVoicePlayer(id, `${id}.m4a`, 5000)));
  const isFilmOn = () => device.players.video[0]?.playing === true;
  const isHushed = () => audioSessionGuard.get() || recordingGuard.get();
  let isBehind = false;
  let isCutOff = false;
  /** What they have begun since a call or a recording began may sound in it. */
  let begun = new Set<string>();
  /** So may a film that they have begun since a voice message did. */
  let isOverVoice = false;

  const isHere = () => !isBehind && !areAlertsHeld.get();

  // Changing the film counts as the member's own act: it lifts the stop by the earphones and lets
  // the film sound in a call or over a voice message that is already there.
  async function change(fields: Partial<typeof film>) {
    Object.assign(film, fields);
    isCutOff = false;
    begun.add('film');
    isOverVoice = true;
    await view.rerender(<VideoPlayer uri="film.mp4" {...film} />);
  }

  function play(voice: number) {
    // Behind another app or the lock nobody can tap, so the step does nothing.
    if (!isHere()) return;
    begun.add('voice');
    isOverVoice = false;
    voices.result.current[voice]?.toggle();
  }

  function hush(guard: typeof recordingGuard) {
    if (!isHere()) return;
    // A recording that begins during a call keeps what was begun since the call. The set starts
    // empty only when nothing was hushing yet.
    if (!isHushed()) begun = new Set();
    guard.set(true);
  }

  function goBehind(isOn: boolean) {
    isBehind = isOn;
    device.app.setState(isOn ? 'background' : 'active');
  }

  const steps = {
    'the film is paused or goes on': () => change({ paused: !film.paused }),
    'the film is muted or heard': () => change({ muted: !film.muted }),
    'a voice message': () => play(0),
    'another voice message': () => play(1),
    'the end of the voice message'() {
      for (const player of device.players.audio.filter(({ playing }) => playing))
        player.emit('playbackStatusUpdate', {
          playing: false,
          currentTime: 5,
          duration: 5,
          didJustFinish: true,
        });
    },
    'another app': () => goBehind(true),
    'back in the app': () => goBehind(false),
    'the lock': () => areAlertsHeld.set(true),
    'the PIN': () => areAlertsHeld.set(false),
    'a call': () => hush(audioSessionGuard),
    'the end of the call': () => audioSessionGuard.set(false),
    'a recording': () => hush(recordingGuard),
    'the end of the recording': () => recordingGuard.set(false),
    'earphones are pulled out'() {
      // Pulling out the earphones stops a film that is heard, and it stays stopped until the
      // member changes it. A muted one is not counted as cut off.
      isCutOff ||= isFilmOn() && !film.muted;
      device.players.pullOutEarphones();
    },
  };

  return {
    async act(step: keyof typeof steps) {
      await act(async () => {
        await steps[step]();
      });
      const sounding = device.players.audio.filter(({ playing }) => playing);
      // The fake players send no progress of their own, so those that sound are made to report it
      // before the hooks are compared.
      await act(async () => {
        for (const player of sounding)
          player.emit('playbackStatusUpdate', { playing: true, currentTime: 1, duration: 5 });
      });

      // Behind another app everything disturbs. During a call or a recording, only what was not
      // begun since does.
      const isDisturbing = (what: string) => isBehind || (isHushed() && !begun.has(what));
      // A muted film may play on through a call, but not behind another app or the lock.
      if (areAlertsHeld.get() || (isDisturbing('film') && (isBehind || !film.muted)))
        expect(isFilmOn()).toBe(false);
      if (sounding.length > 0 && !film.muted && !isOverVoice) expect(isFilmOn()).toBe(false);
      // Fewer than 1 means silence, fewer than 2 means at most one of the two voice messages.
      expect(sounding.length).toBeLessThan(isDisturbing('voice') ? 1 : 2);
      expect(voices.result.current.filter(({ isPlaying }) => isPlaying)).toHaveLength(sounding.length);
    },
    isFilmOn,
    mustPlay: () => !film.paused && !isCutOff,
    async close() {
      await view.unmount();
      await voices.unmount();
      for (const store of [audioSessionGuard, recordingGuard, areAlertsHeld]) store.set(false);
      fakes.players.reset();
      fakes.app.reset();
    },
  };
}

type Step = Parameters<Awaited<ReturnType<typeof openPhone>>['act']>[0];

/**
 * Undoes whatever the drawn steps may have left on. The voice message ends last, so that one which
 * goes on after a call or a recording is ended too.
 */
const AT_REST: Step[] = [
  'back in the app',
  'the PIN',
  'the end of the call',
  'the end of the recording',
  'the end of the voice message',
];
const STEPS: Step[] = [
  ...AT_REST,
  'the film is paused or goes on',
  'the film is muted or heard',
  'a voice message',
  'another voice message',
  'another app',
  'the lock',
  'a call',
  'a recording',
  'earphones are pulled out',
];

async function run(steps: readonly Step[]) {
  const phone = await openPhone();
  try {
    for (const step of [...steps, ...AT_REST]) await phone.act(step);
    expect(phone.isFilmOn()).toBe(phone.mustPlay());
  } finally {
    // The stores and fakes are shared by all runs, so a failed run has to clear them as well, or
    // it would spoil those that follow while the sequence is shrunk.
    await phone.close();
  }
}

test('plays what the member wants to hear, one voice at a time, and nothing where it would disturb', async () => {
  // Up to 12 drawn steps are followed by the 5 of `AT_REST`. The fixed seed draws the same
  // sequences each time, and `PLAY_RUNS` asks for more of them.
  await fc.assert(fc.asyncProperty(fc.array(fc.constantFrom(...STEPS), { maxLength: 12 }), run), {
    numRuns: Number(process.env.PLAY_RUNS ?? 150),
    seed: 1,
  });
});
