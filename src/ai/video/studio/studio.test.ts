/*
 * Checks the studio's logic without drawing a screen: how a shape is derived, which order a work
 * becomes, when it is ready, what the pickers give back and which words a failure gets. Most work
 * cases start from `EMPTY` and state just the fields that differ. The picker cases use the
 * simulated device and queue its answers before each call.
 */
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { CodedError } from '@/core/http/CodedError';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { device } from '@/testing/device';

import { aspectOf } from './AiVideoSource';
import { generationError } from './generationError';
import { pickClip, pickMontage } from './pickSources';
import { buildOrder, isReadyToGenerate, type StudioWork } from './StudioWork';
import { AiUploadError } from './uploadSource';

/**
 * The voice text is filled while the switch is off, so an order that took it along regardless
 * would fail the comparison. The square shape likewise differs from that of the clip below.
 */
const EMPTY: StudioWork = {
  mode: 'text',
  items: [],
  prompt: '',
  aspect: '1:1',
  durationSec: 5,
  music: null,
  hasVoice: false,
  voiceText: 'Hello',
  voiceLang: 'en',
  voiceGender: 'male',
};
const photo = { path: 'a.jpg', type: 'image/jpeg' };
/**
 * Exactly at the limit for a short clip, so it orders 5 seconds; the case with 5.6 overrides it
 * and gets 10.
 */
const clip = { path: 'a.mp4', type: 'video/mp4', width: 1920, height: 1080, duration: 5.5 };

// The ratios 0.8 and 1.25 still count as square, and a source of unknown size is taken as upright.
it.each([
  [1920, 1080, '16:9'],
  [1080, 1920, '9:16'],
  [800, 1000, '1:1'],
  [1250, 1000, '1:1'],
  [undefined, undefined, '9:16'],
])('takes %p x %p for %p', (width, height, aspect) => {
  expect(aspectOf({ path: '', width, height })).toBe(aspect);
});

// Each row gives the fields that differ, the uploaded addresses and the part of the order that
// departs from the defaults. In the row with music and voice, the start of -3 rises to 0 and 350
// letters are cut to 300.
it.each<[Partial<StudioWork>, string[], object]>([
  [{ prompt: ' A lake ' }, [], { prompt: 'A lake' }],
  [{ mode: 'animate', photo }, ['p'], { imageUrls: ['p'] }],
  [{ mode: 'edit', clip, prompt: 'x' }, ['c'], { videoUrl: 'c', aspect: '16:9', prompt: 'x' }],
  [
    { mode: 'edit', clip: { ...clip, duration: 5.6 }, prompt: 'x' },
    ['c'],
    { videoUrl: 'c', aspect: '16:9', prompt: 'x', durationSec: 10 },
  ],
  [{ mode: 'product', productId: 7 }, [], { productId: 7 }],
  [{ mode: 'montage', items: [photo, clip] }, ['p', 'c'], { imageUrls: ['p', 'c'], durationSec: 10 }],
  [
    { prompt: 'x', music: { trackId: 4, startSec: -3 }, hasVoice: true, voiceText: ` ${'a'.repeat(350)} ` },
    [],
    {
      prompt: 'x',
      musicTrackId: 4,
      musicStartSec: 0,
      voiceText: 'a'.repeat(300),
      voiceLang: 'en',
      voiceGender: 'male',
    },
  ],
  [{ prompt: 'x', hasVoice: true, voiceText: '  ' }, [], { prompt: 'x' }],
])('orders %j', (fields, urls, order) => {
  const work = { ...EMPTY, ...fields };
  // Readiness is checked on the same work, so that each order compared here is one that could be
  // sent.
  expect(isReadyToGenerate(work)).toBe(true);
  // The comparison covers the whole order, so a stray extra field fails it too.
  expect(buildOrder(work, urls)).toEqual({ mode: work.mode, aspect: '1:1', durationSec: 5, ...order });
});

it('asks for what the mode needs', () => {
  // Each row lacks one thing: a blank prompt, no photo, a clip without a prompt, no product, and
  // one montage item where two are needed.
  const bare: Partial<StudioWork>[] = [
    { prompt: ' ' },
    { mode: 'animate' },
    { mode: 'edit', clip },
    { mode: 'product' },
    { mode: 'montage', items: [photo] },
  ];
  expect(bare.map((fields) => isReadyToGenerate({ ...EMPTY, ...fields }))).toEqual(bare.map(() => false));
});

it('refuses a clip that is too short, and takes one of unknown length', async () => {
  device.pickers.choose('a.mp4');
  // A duration of 0 means unknown here, and such a clip is let through.
  expect(await pickClip()).toMatchObject({ type: 'video/mp4', duration: 0 });
  const uri = device.files.add('short.mp4', 'short');
  const size = { width: 1, height: 1, lastModified: 0 };
  // 1500 milliseconds become 1.5 seconds, below the minimum of 2.
  device.pickers.answers.push([{ uri, name: 'short.mp4', type: 'video', duration: 1500, ...size }]);
  expect(await pickClip()).toBe('short');
  device.pickers.answers.push(new Error('No gallery'));
  // A failing picker rejects and is not taken for a member who chose nothing.
  await expect(pickClip()).rejects.toThrow('No gallery');
  device.pickers.choose('a.jpg');
  // With no room left the result is empty although a picture is ready to be chosen, as the picker
  // is not asked.
  expect(await pickMontage(0)).toEqual([]);
});

it.each([
  [{ error: 'AIV_BAD_INPUT', args: { field: 'voiceLang' } }, 'aivVoiceBad'],
  [{ error: 'AIV_PROMPT_BLOCKED', args: { field: 'voiceText' } }, 'aivVoiceBlocked'],
  [{ error: 'AIV_PROMPT_BLOCKED' }, 'aivErr_AIV_PROMPT_BLOCKED'],
  [{ error: 'AIV_BAD_INPUT', args: { field: 'musicTrackId' } }, 'aivErrMusic'],
  [{ error: 'FORBIDDEN', detail: 'email_not_verified' }, 'aivErrEmailNotVerified'],
  [{ error: 'Broken' }, 'aivErrGeneric'],
] as const)('words %j', (body, key) => {
  // The status of 400 sends the unknown code in the last row to the general wording, not to that
  // for a failed upload.
  const refused = new CodedError(body.error, { status: 400, body, code: body.error });
  expect(generationError(refused, aiVideoStrings.in('en'))).toBe(aiVideoStrings.in('en')[key]);
});

it('tells an upload that was refused from one that got no answer', () => {
  const strings = aiVideoStrings.in('en');
  // All three failures share one code, so the status and the server's message alone make the
  // difference.
  const word = (failure: object) => generationError(new AiUploadError('AIV_UPLOAD_FAILED', failure), strings);
  expect(word({ status: 413 })).toBe(strings.aivErrUploadMedia);
  expect(word({ kind: 'offline' })).toBe(strings.aivErrUpload);
  expect(word({ status: 403, serverMessage: 'NOT_VERIFY_EMAIL' })).toBe(strings.aivErrEmailNotVerified);
  // A plain error has neither a status nor a service code and is worded like an upload without an
  // answer.
  expect(generationError(new Error('Network Error'), strings)).toBe(strings.aivErrUpload);
});

it('asks for no second video where an earlier try has made one', () =>
  expect(generationError(new AlreadyMadeError(), aiVideoStrings.in('en'))).toMatch(/^Your first try went/));
