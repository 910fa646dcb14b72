/*
 * Drives the upload code, from picked files to the created post, against a sandboxed server whose
 * requests are read back by target. Faults are set by target too: a request can be held, failed
 * with a status, or lose its answer. The tests of cancels start a post without awaiting it, wait
 * until the request in question has arrived, abort the shared `controller`, and only then await
 * the outcome. That order matters, because an abort reaches only runs that have already started.
 */
import { waitFor } from '@testing-library/react-native';
import { isCancel } from 'axios';

import { plainHttp } from '@/core/http/plainHttp';
import type { PickedMedia } from '@/core/media/PickedMedia';
import { bumpAccountEpoch } from '@/core/session/accountEpoch';
import { trySilentRefresh } from '@/core/session/silentRefresh';
import { store } from '@/core/store/store';
import { ImageUploadCommanFunctions } from '@/core/upload/ImageUploadCommanFunctions';
import { type PostCreateBody, postCreateBody } from '@/core/upload/postCreateBody';
import { registerFile } from '@/core/upload/storageUpload';
import { uploadImage } from '@/core/upload/uploadImage';
import { uploadMedia, uploadMediaForStory } from '@/core/upload/uploadMedia';
import { controller } from '@/core/upload/uploadRun';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

const UPLOAD = 'PUT user/file-upload';
const CREATE = 'POST post';

const sandbox = setUpSandbox();

const photo = (): PickedMedia => ({
  type: 'image/jpeg',
  mediaType: 'image',
  path: device.files.add('photo'),
  fileName: 'my photo (1).jpg',
});

/**
 * The cover time has a fraction so that rounding shows, 1200.6 becoming 1201. Speed 1 is not among
 * the speeds that are sent, so no `speed` is expected in the body.
 */
const video = (): PickedMedia => ({
  type: 'video/mp4',
  mediaType: 'video',
  path: device.files.add('video'),
  fileName: 'clip.mp4',
  thumbnailUrl: device.files.add('thumbnail'),
  overlayPath: device.files.add('overlay'),
  coverTimeMs: 1200.6,
  speed: 1,
});

/**
 * Reads an uploaded file back by its address. The contents are the names given to
 * `device.files.add`, which tells the files apart.
 */
const served = async (url = '') => (await plainHttp.get<string>(url)).data;
const statusesOf = async (target: string) => (await sandbox.requests(target)).map(({ status }) => status);
const isUploading = () => store.getState().fennikReducer.isLoading;

/**
 * A failed or cancelled post is reported through `onError`, and the promise still resolves. That
 * is why the tests can await it and then look at the callbacks.
 */
async function publish(...items: PickedMedia[]) {
  const callbacks = { onSuccess: jest.fn(), onError: jest.fn() };
  await ImageUploadCommanFunctions(
    { items, content: 'Hello', postType: 'Public', aspectRatio: 0.5625 },
    store.dispatch,
    callbacks,
  );
  return callbacks;
}

/**
 * Returns while the first of two photos is still on its way. With a second one in the queue, a run
 * that went on after a cancel would show up as another upload request.
 */
async function holdUpload() {
  const release = await sandbox.hold(UPLOAD);
  const publishing = publish(photo(), photo());
  await waitFor(async () => expect(await sandbox.requests(UPLOAD)).toHaveLength(1));
  return { release, publishing };
}

beforeEach(async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.answer(CREATE, { data: { id: 7 } });
});

// The gateway fails the photo twice, which `uploadMediaApi` absorbs with its three tries. The
// storage refuses the video, which `uploadMedia` then sends through the API instead.
test('a post is created once, in order, through a failing gateway and a refusing storage', async () => {
  await sandbox.fail(UPLOAD, { status: 503, times: 2 });
  await sandbox.fail('PUT /files/*', { status: 403 });
  const startedAt = Date.now();
  const { onSuccess } = await publish(photo(), video());

  const posts = await sandbox.requests(CREATE);
  const files = posts.flatMap(({ body }) => (body as PostCreateBody).files);
  const uploaded = { url: expect.any(String), aspectedRatio: '0.5625' };
  expect(posts).toHaveLength(1);
  // `toEqual` passes over keys that are undefined, such as the video's `filter`, `music` and
  // `speed`. In the photo's name the two spaces and both brackets have each become an underscore.
  expect(files).toEqual([
    { ...uploaded, mimetype: 'image/jpeg', filename: 'my_photo__1_.jpg' },
    {
      ...uploaded,
      mimetype: 'video/mp4',
      filename: 'clip.mp4',
      coverTimeMs: 1201,
      overlayUrl: expect.any(String),
      thumbnailUrl: expect.any(String),
    },
  ]);
  // Reading all four addresses back proves that no file has ended up under another one's key.
  const addresses = [files[0]?.url, files[1]?.url, files[1]?.overlayUrl, files[1]?.thumbnailUrl];
  expect(await Promise.all(addresses.map(served))).toEqual(['photo', 'video', 'overlay', 'thumbnail']);
  // Two failures and then the photo, followed by the thumbnail, the video after its refusal by the
  // storage, and the overlay.
  expect(await statusesOf(UPLOAD)).toEqual([503, 503, 200, 200, 200, 200]);
  // The pauses after the first and second failure are 1000 and 2000 ms, 3000 together. The clock
  // is real here, so the test takes that long.
  expect(Date.now() - startedAt).toBeGreaterThanOrEqual(3000);
  expect(onSuccess).toHaveBeenCalledWith({ id: 7 });
  expect(isUploading()).toBe(false);
});

test('a video goes straight to storage, which never sees the token', async () => {
  const { url } = await uploadMedia(video());

  const [put] = await sandbox.requests('PUT /files/*');
  expect(put?.headers).toMatchObject({ 'x-amz-acl': 'public-read', 'content-type': 'video/mp4' });
  expect(put?.headers).not.toHaveProperty('authorization');
  expect(await served(url)).toBe('video');
  // Needed because a refused direct upload falls back to the API without a word: the address alone
  // would not tell which way the video went.
  expect(await sandbox.requests(UPLOAD)).toEqual([]);
});

// After the abort, the second try in `uploadMultipleImages` meets `throwIfStopped` before it sends
// anything, so the count of uploads stays at one.
test('a cancel is quiet, is not tried again, and does not spoil the next upload', async () => {
  const { publishing } = await holdUpload();
  expect(isUploading()).toBe(true);
  controller.abort();
  const { onError } = await publishing;

  expect(isCancel(onError.mock.calls[0][0])).toBe(true);
  expect(await sandbox.requests(UPLOAD)).toHaveLength(1);
  expect(await sandbox.requests(CREATE)).toEqual([]);
  expect(device.toasts).toEqual([]);
  // `abort` puts a fresh controller in place of the spent one, so a run that starts now gets a
  // signal that is not aborted.
  expect(await served((await uploadMediaForStory(photo())).url)).toBe('photo');
});

test('a post that is cancelled when it has already arrived is taken back', async () => {
  await sandbox.restore();
  const release = await sandbox.holdAnswer(CREATE);
  const publishing = publish(photo());
  await waitFor(async () => expect(await sandbox.requests(CREATE)).toHaveLength(1));
  controller.abort();
  // Settles while the answer is still held: the member does not wait for the server after a
  // cancel. The delete may follow later, hence the `waitFor` below.
  const { onError } = await publishing;
  expect(isCancel(onError.mock.calls[0][0])).toBe(true);
  await release();
  await waitFor(async () => expect(await statusesOf('DELETE post/:id')).toEqual([200]));
});

test('a cancelled post whose answer is lost is taken back, although the clock of the phone is ahead', async () => {
  // Keeps the real function, as a mock that called `Date.now` itself would never end.
  const now = Date.now;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 1000);
  await sandbox.restore();
  const release = await sandbox.holdAnswer(CREATE);
  // Without an answer there is no id to delete by, so the post has to be found on the server. A
  // clock that is one second ahead must not make it look like an older post.
  await sandbox.lose(CREATE);
  const publishing = publish();
  await waitFor(async () => expect(await sandbox.requests(CREATE)).toHaveLength(1));
  controller.abort();
  await release();
  await publishing;
  await waitFor(async () => expect(await statusesOf('DELETE post/:id')).toEqual([200]));
});

// Both posts carry the same text as the cancelled one, so the text alone cannot decide. Their
// times, 5 seconds before and 30 seconds after, must rule them out.
test.each([
  ['before it', -5000],
  ['on another phone after the cancel', 30_000],
])('a cancelled post that never arrives takes none down that was published %s', async (_, ms) => {
  await sandbox.restore();
  const published = { id: 9, content: 'Hello', createdAt: new Date(Date.now() + ms).toISOString() };
  const list = { data: { posts: [published] } };
  // Repeated without end, so that each look at the list finds the same foreign post, however many
  // looks there are.
  await sandbox.answer('GET post/media-files/:id', list, { times: Infinity });
  const release = await sandbox.hold(CREATE);
  await sandbox.fail(CREATE, { status: 504 });
  const publishing = publish();
  await waitFor(async () => expect(await sandbox.requests(CREATE)).toHaveLength(1));
  controller.abort();
  await release();
  await publishing;
  // The next one waits until the cancelled one is off the server.
  await publish();
  // One request for the cancelled post and one for the next. As the next one waits for the
  // clean-up, the check for deletes below does not come too early.
  expect(await sandbox.requests(CREATE)).toHaveLength(2);
  expect(await sandbox.requests('DELETE post/:id')).toEqual([]);
});

// The first two faults pass, so a repeated delete succeeds and nothing is said. The last one
// outlasts the retries in `unpublish`, and the member is told.
test.each([
  ['lose', {}, []],
  ['fail', { status: 429 }, []],
  [
    'fail',
    { times: Infinity },
    ['The post that you cancelled may be out. Look on your profile, and delete it there.'],
  ],
] as const)(
  'a post that is cancelled while its lock is being set is taken back: %s %j',
  async (fault, options, told) => {
    const onError = jest.fn();
    await sandbox.restore();
    await sandbox[fault]('DELETE post/:id', options);
    await ImageUploadCommanFunctions({ items: [], content: 'Hello', postType: 'Public' }, store.dispatch, {
      onError,
      // Cancels at a moment when the post already exists, so stopping the run is not enough and a
      // delete has to follow.
      afterCreate: () => controller.abort(),
    });
    expect(isCancel(onError.mock.calls[0][0])).toBe(true);
    // Read without `waitFor`: the tries to take the post back, and the toast after them, must be
    // over when the call above settles.
    expect((await sandbox.requests('DELETE post/:id')).length).toBeGreaterThan(1);
    expect(device.toasts).toEqual(told);
  },
);

// Such a post has no upload to abort. Its first request here is the look at the member's posts,
// and the cancel falls before anything is created.
test('a post of nothing but text ends with the tap that cancels it', async () => {
  const release = await sandbox.hold('GET post/media-files/:id');
  const publishing = publish();
  await waitFor(async () => expect(await sandbox.requests('GET post/media-files/:id')).toHaveLength(1));
  controller.abort();
  // Checked before the release: the flag falls with the tap and not with the answer.
  expect(isUploading()).toBe(false);
  await release();
  const { onError } = await publishing;
  expect(isCancel(onError.mock.calls[0][0])).toBe(true);
  expect(await sandbox.requests(CREATE)).toEqual([]);
});

test('a cancel leaves the posts alone that were published before', async () => {
  await sandbox.restore();
  const { onSuccess } = await publish(photo());
  expect(onSuccess).toHaveBeenCalled();

  // This post is cancelled during its first upload, before any create request, so there is nothing
  // of its own to take back.
  const { publishing } = await holdUpload();
  controller.abort();
  await publishing;
  await uploadMediaForStory(photo());
  expect(await sandbox.requests('DELETE post/:id')).toEqual([]);
});

// Unlike a cancelled post, this one is reported as a success, with the draft's text in place of
// the server's answer.
test('a scheduled post whose answer is lost counts as taken, so that its lock can follow', async () => {
  await sandbox.restore();
  await sandbox.lose(CREATE);
  const onSuccess = jest.fn();
  const scheduledTime = new Date(Date.now() + 3_600_000).toISOString();
  const draft = { items: [], content: 'Later', postType: 'Public', scheduledTime };
  await ImageUploadCommanFunctions(draft, store.dispatch, { onSuccess });
  expect(onSuccess).toHaveBeenCalledWith(expect.objectContaining({ content: 'Later' }));
});

// A run is bound to the epoch and the member it started with. Either change makes its next
// `throwIfStopped` throw the same error as a tap on cancel, even if the held upload itself
// succeeds.
test.each([
  ['a new epoch', async () => bumpAccountEpoch()],
  ['another member', () => signInAs(sandbox, 'liam')],
])('%s stops the post as a cancel', async (_, change) => {
  const { release, publishing } = await holdUpload();
  await change();
  await release();
  const { onError } = await publishing;

  expect(isCancel(onError.mock.calls[0][0])).toBe(true);
  expect(await sandbox.requests(UPLOAD)).toHaveLength(1);
  expect(await sandbox.requests(CREATE)).toEqual([]);
});

test("a refused file shows the server's words and lowers the upload flag", async () => {
  await sandbox.fail(UPLOAD, { status: 413, body: { message: 'File too large' }, times: Infinity });
  await publish(photo());

  // 413 is not transient, so `uploadMediaApi` gives up at once. The second request is the second
  // try that `uploadMultipleImages` grants each item; the toast still comes only once.
  expect(await statusesOf(UPLOAD)).toEqual([413, 413]);
  expect(device.toasts).toEqual(['File too large']);
  expect(isUploading()).toBe(false);
});

// The repeat after a 401 comes without a pause, and only once for each call of `uploadMediaApi`.
test('an expired token is renewed and the upload repeated', async () => {
  await sandbox.expireTokens();
  await uploadMedia(photo());
  expect(await statusesOf(UPLOAD)).toEqual([401, 200]);
});

test('an upload is repeated with the token that another request has renewed meanwhile', async () => {
  await sandbox.expireTokens();
  const release = await sandbox.hold(UPLOAD);
  const uploading = uploadMedia(photo());
  await waitFor(async () => expect(await sandbox.requests(UPLOAD)).toHaveLength(1));
  // Renews the session while the upload is held with the old token. On its 401 the upload finds
  // that the stored token differs from the one it sent, and repeats without a refresh of its own.
  await trySilentRefresh();
  await release();

  await uploading;
  expect(await statusesOf(UPLOAD)).toEqual([401, 200]);
});

test.each([
  ['uploadImage', uploadImage],
  ['registerFile', registerFile],
])('%s stores a file, and answers no address when it was not stored', async (_, upload) => {
  expect(await served(await upload(photo()))).toBe('photo');

  // An answer without a `url` makes `readUploadedUrl` throw, so `uploadImage` rejects instead of
  // passing on an empty address.
  await sandbox.answer(UPLOAD, { data: {} });
  await sandbox.fail('POST /files/*', { status: 403 });
  await expect(upload(photo())).rejects.toThrow();
});

// The item with a `url` needs no upload and comes before the new file, although it was picked
// second. Of the store ids, "7" becomes a number, "0" and "x" are dropped, and the list ends at
// five, which leaves out 8. Spain was not selected, and the empty `products` leave no key.
test('the body puts files on the server first, and holds only what was chosen', () => {
  const body = postCreateBody(
    {
      items: [photo(), { type: 'video/mp4', mediaType: 'video', path: '', url: 'ai.mp4', aiVideoJobId: 12 }],
      content: 'see https://a.test/x now',
      postType: 'Friend',
      countries: [{ name: 'Italy', isSelected: true }, { name: 'Spain' }],
      location: { address: 'Rome', lat: 41.9, lnt: 12.5 },
      tags: { stores: ['7', '0', 'x', 3, 4, 5, 6, 8].map((id) => ({ id })), products: [] },
    },
    [{ url: 'new.jpg', mimetype: 'image/jpeg', filename: 'new' }],
  );

  expect(body).toEqual({
    content: 'see https://a.test/x now',
    files: [{ url: 'ai.mp4' }, { url: 'new.jpg', mimetype: 'image/jpeg', filename: 'new' }],
    link: 'https://a.test/x',
    tagUserIds: [],
    postType: 'friend',
    aiVideoJobId: '12',
    countries: ['Italy'],
    location: { address: 'Rome', country: '', lat: 41.9, lnt: 12.5 },
    storeIds: [7, 3, 4, 5, 6],
  });
});
