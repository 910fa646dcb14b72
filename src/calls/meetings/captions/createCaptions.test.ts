/*
 * Runs whole subtitle sessions with a sandboxed server and a simulated phone voice. `setUp` builds
 * a room with just the parts that the session uses and starts it, and `say` plays the
 * transcription service. Choices, storage and voices answer later, so the tests wait on the state
 * with `until` before they go on. Each test ends with `stop`, which clears the timers that the
 * session still holds.
 */
import { giveWay } from '@/calls/room/giveWay';
import { createStore } from '@/lib/createStore';
import type { MediaRoom, RoomMessage } from '@/platform/mediaRoom/MediaRoom';
import { storage } from '@/platform/storage';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createCaptions, isSpeakingOn } from './createCaptions';

const sandbox = setUpSandbox();
const REQUEST = 'POST meeting-captions/:code';

/**
 * Has no limit of its own: a condition that is never met runs into the test's timeout.
 */
async function until(check: () => unknown) {
  while (!(await check())) await new Promise((resolve) => setTimeout(resolve, 10));
}

function setUp() {
  // Does nothing until `start` registers the session's listener through `onMessage`.
  let hear: (message: RoomMessage) => void = () => {};
  const setVolume = jest.fn();
  const room = {
    participants: createStore([{ identity: '1', isLocal: true }]),
    setVolume,
    onMessage(listener: typeof hear) {
      hear = listener;
      return () => {};
    },
  } as unknown as MediaRoom;
  const onFailure = jest.fn();
  const captions = createCaptions({ room, code: 'ABC123', onFailure });
  const stop = captions.start();
  // By default an English sentence by speaker '2'. The member is '1', so it counts as somebody
  // else's and may be read aloud.
  const say = (fields: object) =>
    hear({
      topic: 'cq-captions',
      text: JSON.stringify({ v: 1, type: 'final', src: 'en', speaker: '2', ...fields }),
    });
  return { room, captions, say, stop, onFailure, setVolume };
}

beforeEach(async () => {
  await signInAs(sandbox, 'ava');
  // These rooms have no line, so the service would not find the member in them.
  await sandbox.answer(REQUEST, {}, { times: Infinity });
});

it('begins in the last language, tries once more, and never undoes a newer choice', async () => {
  await storage.setItem('cq.meet.captionsLang', 'es');
  await sandbox.restore();
  await sandbox.fail(REQUEST, { status: 409, code: 'CAPTIONS_NOT_IN_ROOM' });
  await sandbox.answer(REQUEST, {});
  const { captions, stop, onFailure } = setUp();
  await until(async () => (await sandbox.requests(REQUEST)).length === 1);
  // The first attempt has failed by now, and its retry is waiting for 2000 ms.
  await until(() => !captions.state.get().isBusy);
  captions.choose(null);
  // Longer than the wait for the retry. Had the newer choice not cancelled it, a third request
  // would show up below.
  await new Promise((resolve) => setTimeout(resolve, 2200));
  expect(await sandbox.requests(REQUEST)).toHaveLength(2);
  expect(captions.state.get().lang).toBeNull();
  expect(await storage.getItem('cq.meet.captionsLang')).toBeNull();
  expect(onFailure).not.toHaveBeenCalled();
  stop();
});

it('reads translations aloud, one at a time, with the room turned down', async () => {
  device.speech.voices = [{ identifier: 'it-local', name: 'Alice', language: 'it_IT', quality: 'Default' }];
  const { captions, say, stop, setVolume } = setUp();
  captions.choose('it');
  await until(() => captions.state.get().lang === 'it');
  captions.setVoice(true);

  // Sentence 1 is spoken at once and two may wait, so the arrival of 4 pushes out 2.
  for (const id of [1, 2, 3, 4]) say({ id, text: 'x', tr: { it: `Frase ${id}` } });
  // Spoken by the member, so it must not be read back to them.
  say({ id: 5, text: 'x', tr: { it: 'Mia' }, speaker: '1' });
  expect(device.speech.spoken).toMatchObject([{ text: 'Frase 1', rate: 1.05, voice: 'it-local' }]);
  expect(setVolume).toHaveBeenLastCalledWith(0.25);
  // The first end starts 3 while 4 still waits, hence the rate of 1.2. The second starts 4 with
  // nothing behind it, at 1.05.
  device.speech.finish();
  device.speech.finish();
  expect(device.speech.spoken.slice(1)).toMatchObject([
    { text: 'Frase 3', rate: 1.2 },
    { text: 'Frase 4', rate: 1.05 },
  ]);

  // The end of a stopped sentence comes late, and starts nothing.
  captions.testVoice();
  device.speech.finish(2);
  // Had the late end counted, the reader would have found nothing waiting and turned the room up
  // to 1.
  expect(setVolume).toHaveBeenLastCalledWith(0.25);
  stop();
  expect(setVolume).toHaveBeenLastCalledWith(1);
});

it('shows subtitles in spite of the voice where the phone cannot speak the language', async () => {
  device.speech.voices = [{ identifier: 'a', name: 'a', language: 'en-US', quality: 'Default' }];
  const { captions, say, stop } = setUp();
  captions.setVoice(true);
  captions.choose('ar');
  // The only voice is English, so the search for an Arabic one comes back empty.
  await until(() => captions.state.get().isVoiceMissing);
  say({ id: 1, text: 'x', tr: { ar: 'مرحبا' } });
  expect(captions.lines.get()).toMatchObject([{ text: 'مرحبا' }]);
  expect(device.speech.spoken).toEqual([]);
  stop();
});

it('shows subtitles, with the room as loud as ever, once the phone turns out not to speak', async () => {
  const { captions, say, stop, setVolume } = setUp();
  captions.choose('it');
  await until(() => captions.state.get().lang === 'it');
  captions.setVoice(true);
  // Set after the language was taken over, so that it is the speaking that fails and not the
  // choice.
  device.speech.isShutDown = true;
  say({ id: 1, text: 'x', tr: { it: 'Ciao' } });
  // The room is turned down before the phone reports its failure, so the failure has to turn it up
  // again.
  expect(setVolume).toHaveBeenLastCalledWith(0.25);
  await until(() => !isSpeakingOn(captions.state.get()));
  expect(setVolume).toHaveBeenLastCalledWith(1);
  expect(captions.lines.get()).toMatchObject([{ text: 'Ciao' }]);

  // An empty list means that the voice is missing. With no list at all, `findVoice` would let the
  // phone try.
  device.speech.voices = [];
  captions.choose('en');
  await until(() => captions.state.get().lang === 'en');
  await until(() => captions.state.get().isVoiceMissing);
  stop();
});

it('reads nothing into a call that was answered during the meeting', async () => {
  const { room, captions, say, stop, setVolume } = setUp();
  const closeMeeting = giveWay(room);
  captions.choose('it');
  await until(() => captions.state.get().lang === 'it');
  captions.setVoice(true);
  say({ id: 1, text: 'x', tr: { it: 'Prima' } });

  // The call has a volume of its own, so `setVolume` records only what happens to the meeting.
  const hangUp = giveWay({ ...room, setVolume: jest.fn() });
  say({ id: 2, text: 'x', tr: { it: 'Durante' } });
  // The reader sets 1 when it stops. That must not reach a room that has given way, or the meeting
  // would be heard during the call.
  expect(setVolume).toHaveBeenLastCalledWith(0);
  hangUp();
  say({ id: 3, text: 'x', tr: { it: 'Dopo' } });
  // 'Durante' is left out for good, not saved up until the call ends.
  expect(device.speech.spoken.map(({ text }) => text)).toEqual(['Prima', 'Dopo']);
  closeMeeting();
  stop();
});
