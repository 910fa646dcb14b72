/*
 * Runs publishing, draft keeping and the later settling of unanswered posts against a sandbox
 * server and a simulated phone. A test usually signs in, arranges how the next requests go wrong,
 * publishes through a draft keeper, and then counts requests, drafts, toasts and alerts. Where an
 * upload has to be cut off halfway, the test signs in as somebody else, aborts the controller or
 * calls restartApp, and settleSentDrafts then has to find out what became of the post. Drafts are
 * kept per user id: '1' goes with ava and '4' with maya.
 */
import { waitFor } from '@testing-library/react-native';
import { AxiosError } from 'axios';

import { Fennik } from '@/core/api/Fennik';
import { controller } from '@/core/upload/uploadRun';
import { DAY_MS, HOUR_MS, MINUTE_MS } from '@/lib/durations';
import { inUse } from '@/navigation/inUse';
import { draftsGoingOut } from '@/social/compose/drafts/draftsGoingOut';
import { fieldsOfDraft } from '@/social/compose/drafts/PostDraft';
import { listDrafts, saveDraft } from '@/social/compose/drafts/postDrafts';
import { reschedule } from '@/social/compose/drafts/scheduledPosts';
import { EMPTY_POST, type PostFields } from '@/social/compose/form/PostFields';
import { fromHandedFile } from '@/social/compose/media/formMedia';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createDraftKeeper } from './createDraftKeeper';
import { publishPost } from './publishPost';
import { settleSentDrafts } from './settleSentDrafts';

const sandbox = setUpSandbox();
/** As the server makes it of "Pier", sent late or by another phone. */
const SAME_TEXT = { content: 'Pier', files: [], link: '', tagUserIds: [], postType: 'public' };
/** By then nobody goes on looking for what got no answer in time. */
const waitAMinute = () => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + MINUTE_MS);
/**
 * A function and not a constant, so that the video file is put on the phone within the test that
 * uses it.
 */
const withVideo = () => ({
  ...EMPTY_POST,
  content: 'Waves',
  media: [fromHandedFile({ url: device.files.add('waves.mp4'), mimetype: 'video/mp4' })],
});

// Spying on a method that is already spied on gives back the same spy, so this brings the real
// clock back whether or not the test has stopped it.
afterEach(() => jest.spyOn(Date, 'now').mockRestore());

it('autosaves without a video that awaits compression, unless the draft holds its only copy', async () => {
  const keeper = createDraftKeeper('1');
  const fields = withVideo();
  // A plain save is the automatic one: it writes the text and leaves the uncompressed video out,
  // hence the empty media list.
  await keeper.saveDraftNow(fields);
  expect(await listDrafts('1')).toMatchObject([{ media: [] }]);

  // A full save does store the video. What is reopened from it points at the draft's own file.
  await keeper.saveDraftNow(fields, { full: true });
  const reopened = (await listDrafts('1')).map(fieldsOfDraft)[0] ?? EMPTY_POST;
  // The same plain save as at first, but now leaving the video out would lose the file for good,
  // so it has to be on the phone still.
  await keeper.saveDraftNow(reopened);
  expect(device.files.uris()).toContain(reopened.media[0]?.path);
});

it('leaves alone a draft that it could not read', async () => {
  await saveDraft('1', { id: 'kept', content: 'Half written' });
  const keeper = createDraftKeeper('1', 'kept');
  // Fails the one read that restoreDraft makes of the drafts of user '1'. The draft itself stays
  // stored.
  device.storage.failNext('read', 'postDrafts:v1:1');
  await expect(keeper.restoreDraft()).rejects.toThrow('Could not read');
  // The keeper knows the id but not the content. Writing an empty post in full would cost the
  // member the text, so after a failed read this save must change nothing.
  await keeper.saveDraftNow(EMPTY_POST, { full: true });
  expect(await listDrafts('1')).toHaveLength(1);
});

it('locks a paid post without waiting for the creator check, and tags only who is in the text', async () => {
  await signInAs(sandbox, 'ava');
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  await publishPost(
    { ...EMPTY_POST, content: ' @[liam](2) and @sofia ', fansAccess },
    createDraftKeeper('1'),
  );

  expect(await sandbox.requests('POST post')).toMatchObject([
    { body: { content: '@[liam](2) and @sofia', tagUserIds: [2] } },
  ]);
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toMatchObject([{ body: fansAccess }]);
  // The post is out although the lock did not take, so the member hears of it in an alert, and the
  // draft goes as after any published post.
  expect(JSON.stringify(device.alerts.open)).toContain("the lock wasn't applied");
  expect(await listDrafts('1')).toEqual([]);
});

it('locks a paid post although the line drops once, and the server is busy then', async () => {
  await signInAs(sandbox, 'maya');
  // These two meet the lock requests in turn: the first is dropped, the second is answered with
  // 429 and the third gets through, which makes the three requests counted below.
  await sandbox.drop('POST fans/posts/:id/lock');
  await sandbox.fail('POST fans/posts/:id/lock', { status: 429 });
  await publishPost(
    { ...EMPTY_POST, content: 'Pier', fansAccess: { access: 'subscribers', priceEur: null } },
    createDraftKeeper('4'),
  );
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toHaveLength(3);
  expect(device.alerts.open).toEqual([]);
});

it('takes a post whose answer was lost as published, locks it, and keeps no draft to post again', async () => {
  await signInAs(sandbox, 'ava');
  // The server makes the post, but the phone never hears of it. That differs from drop, where the
  // request does not arrive at all.
  await sandbox.lose('POST post');
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  const media = [fromHandedFile({ url: device.files.add('pier.jpg'), mimetype: 'image/jpeg' })];
  // No settleSentDrafts follows here, so publishPost itself has to look the post up, lock it and
  // remove the draft.
  await publishPost({ ...EMPTY_POST, content: 'Pier', media, fansAccess }, createDraftKeeper('1'));
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toMatchObject([{ body: fansAccess }]);
  expect(await listDrafts('1')).toEqual([]);
});

it('publishes a post for now while the scheduled ones cannot be read', async () => {
  await signInAs(sandbox, 'ava');
  // With Infinity no retry helps. A post without a scheduled time must not depend on this list.
  await sandbox.fail('GET post/scheduled-posts', { times: Infinity });
  await publishPost({ ...EMPTY_POST, content: 'Pier' }, createDraftKeeper('1'));
  expect(await sandbox.requests('POST post')).toHaveLength(1);
  expect(await listDrafts('1')).toEqual([]);
});

// A code such as POST_TOO_OFTEN is not shown to the member, so nothing is told before the usual
// sentence. A message in plain words comes first, on a line of its own.
it.each([
  ['POST_TOO_OFTEN', []],
  ['That is too much.', ['That is too much.']],
])('tells once that a post was refused: %s', async (message, told) => {
  await signInAs(sandbox, 'ava');
  await sandbox.fail('POST post', { status: 400, body: { message } });
  await publishPost({ ...EMPTY_POST, content: 'Pier' }, createDraftKeeper('1'));
  // The whole list is compared, so a second toast would fail the test. For the second row the one
  // toast is the server's sentence, a line break and the sentence about Drafts.
  expect(device.toasts).toEqual([
    [...told, "Your post wasn't published: you'll find it in Drafts."].join('\n'),
  ]);
  // A refusal is a clear answer. The draft loses its sent mark, and later settling has nothing to
  // look for.
  expect(await listDrafts('1')).toEqual([expect.not.objectContaining({ sent: expect.anything() })]);
});

it('asks about a post that was refused and that a full phone has not kept', async () => {
  await signInAs(sandbox, 'ava');
  // The draft can't be written before the post goes out, so after the refusal the text is nowhere
  // but in the composer. That is why the member is asked instead of being pointed to Drafts.
  device.storage.failNext('write', 'postDrafts:v1:1');
  await sandbox.fail('POST post');
  await publishPost({ ...EMPTY_POST, content: 'Pier' }, createDraftKeeper('1'));
  expect(device.alerts.open).toMatchObject([{ title: 'Discard your changes?' }]);
});

// With holdAnswer the server makes the post and only its answer waits. With hold the request
// itself waits, so at the time of settling there is no post.
it.each([
  ['published', 'holdAnswer', 'Your post has been published.', 0],
  ['not published', 'hold', "Your post wasn't published: you'll find it in Drafts.", 1],
] as const)(
  'tells who comes back what became of a post that a switch stopped: %s',
  async (_, hold, told, left) => {
    await signInAs(sandbox, 'ava');
    const release = await sandbox[hold]('POST post');
    // Not awaited, since the call can't finish before the request is released, and the switch has
    // to happen in between.
    void publishPost({ ...EMPTY_POST, content: 'Pier' }, createDraftKeeper('1'));
    // The switch must come after the request has gone out. Any earlier, and there would be no
    // doubtful post to settle.
    await waitFor(async () => expect(await sandbox.requests('POST post')).toHaveLength(1));
    // So the switch asks first.
    expect(inUse.get()).toMatchObject([{ kind: 'upload' }]);
    await signInAs(sandbox, 'liam');
    expect(inUse.get()).toEqual([]);
    // The sent mark has to outlive the switch: it says that this draft was on its way when the
    // upload stopped.
    expect(await listDrafts('1')).toMatchObject([{ sent: {} }]);
    await signInAs(sandbox, 'ava');
    await settleSentDrafts();
    // Released after the settling, so that the old answer comes last. It must not add a second
    // toast to the one expected below.
    await release();
    expect(device.toasts).toEqual([told]);
    expect(await listDrafts('1')).toHaveLength(left);
  },
);

it('does not call a post unpublished that got through at the second try, while the app ended', async () => {
  // The tests before have left the same on its way.
  waitAMinute();
  await signInAs(sandbox, 'ava');
  // The first try never reaches the server and leaves a draft, which is opened again for the
  // second try.
  await sandbox.drop('POST post');
  await publishPost({ ...EMPTY_POST, content: 'Pier' }, createDraftKeeper('1'));
  const keeper = createDraftKeeper('1', (await listDrafts('1'))[0]?.id);
  const fields = fieldsOfDraft((await keeper.restoreDraft())!);
  const release = await sandbox.holdAnswer('POST post');
  void publishPost({ ...fields, content: 'Pier at dawn' }, keeper);
  // A dropped request is counted too, so the second try makes it two.
  await waitFor(async () => expect(await sandbox.requests('POST post')).toHaveLength(2));
  await signInAs(sandbox, 'liam');
  await signInAs(sandbox, 'ava');
  await settleSentDrafts();
  await release();
  // Looks at the last toast, because the first try may have left one of its own.
  expect(device.toasts.at(-1)).toContain('your post may be out');
});

/** The post arrives, but its answer and the look-up after it get lost. */
async function publishIntoTheDark(userId: string, fields: Partial<PostFields>, scheduledTime?: string) {
  // The request is held so that the line can be cut while it is under way. Once released it
  // reaches the server, and lose then swallows the answer.
  const release = await sandbox.hold('POST post');
  await sandbox.lose('POST post');
  const publishing = publishPost({ ...EMPTY_POST, ...fields }, createDraftKeeper(userId), { scheduledTime });
  await waitFor(async () => expect(await sandbox.requests('POST post')).toHaveLength(1));
  // Cut only after the post has been sent, so that anything asked before it still gets an answer.
  // It stays cut until a test restores it, even across restartApp.
  await sandbox.drop('GET post/media-files/:id', { times: Infinity });
  // A scheduled post is looked for in a list of its own, which has to be out of reach as well.
  if (scheduledTime) await sandbox.drop('GET post/scheduled-posts', { times: Infinity });
  await release();
  await publishing;
}

/** As the app has it after a start: what was in memory is gone, and what the phone keeps is not. */
async function restartApp(username: string) {
  // Clears the module registry, so each require below loads a new instance with empty state. Tests
  // must then use the functions returned here, since the ones imported at the top belong to the
  // instances from before.
  jest.resetModules();
  const app = {
    ...(require('./createDraftKeeper') as typeof import('./createDraftKeeper')),
    ...(require('./publishPost') as typeof import('./publishPost')),
    ...(require('./settleSentDrafts') as typeof import('./settleSentDrafts')),
    ...(require('@/core/upload/uploadRun') as typeof import('@/core/upload/uploadRun')),
    ...(require('@/testing/signInAs') as typeof import('@/testing/signInAs')),
  };
  const { user } = await app.signInAs(sandbox, username);
  return {
    ...app,
    // Opens the first draft in the list with a new keeper, as a member would from Drafts. It needs
    // at least one draft to be there, and hands back the keeper so that publishing goes on with
    // the same draft.
    async openDraft() {
      const userId = String(user.id);
      const keeper = app.createDraftKeeper(userId, (await listDrafts(userId))[0]?.id);
      return { keeper, fields: fieldsOfDraft((await keeper.restoreDraft())!) };
    },
  };
}

it('asks for the subtitles of a video that was published while the app ended', async () => {
  const before = await restartApp('ava');
  const release = await sandbox.holdAnswer('POST post');
  // The subtitles can be asked for only when the post has an id, and this run never gets that far
  // before the restart.
  void before.publishPost({ ...withVideo(), hasSubtitles: true }, before.createDraftKeeper('1'));
  await waitFor(async () => expect(await sandbox.requests('POST post')).toHaveLength(1));
  const app = await restartApp('ava');
  await app.settleSentDrafts();
  // The request may go out after settleSentDrafts has returned, so the test waits for it instead
  // of looking once.
  await waitFor(async () => expect(await sandbox.requests('POST post/:id/subtitles')).toHaveLength(1));
  expect(await listDrafts('1')).toEqual([]);
  // Let go at the end, so that the answer to the first run can't be what set off the subtitles.
  await release();
});

it('does not call a post unpublished that may have arrived', async () => {
  await signInAs(sandbox, 'ava');
  await publishIntoTheDark('1', { content: 'Pier' });
  expect(device.toasts).toEqual([expect.stringContaining('your post may be out')]);
  // Nobody knows yet whether the post exists, so the draft stays: removing it could lose the text.
  expect(await listDrafts('1')).toHaveLength(1);
});

// A timeout and a 504 both leave open whether the server has finished. The last row has a time, so
// the toast speaks of being scheduled and not of being out.
it.each([
  ['your post may be out', new AxiosError('', AxiosError.ECONNABORTED), undefined],
  ['your post may be out', { response: { status: 504 } }, undefined],
  ['your post may be scheduled', { response: { status: 504 } }, '2027-01-01T10:00:00.000Z'],
])('says of what a slow server may still be working on: %s', async (told, error, scheduledTime) => {
  await signInAs(sandbox, 'ava');
  // Replaces one call, so nothing reaches the sandbox and the error is exactly the one from the
  // table.
  jest.spyOn(Fennik, 'createPost').mockRejectedValueOnce(error);
  // The same again would wait for the slow server.
  const content = JSON.stringify(error);
  await publishPost({ ...EMPTY_POST, content }, createDraftKeeper('1'), { scheduledTime });
  expect(device.toasts).toEqual([expect.stringContaining(told)]);
});

it('locks a paid post that arrived, once the line that ate its answer is back', async () => {
  await signInAs(sandbox, 'maya');
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  await publishIntoTheDark('4', { content: 'Pier', fansAccess });
  // The lock needs the id of the post, and with both the answer and the look-up gone there is none
  // yet.
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toEqual([]);

  // From here the look-up works again. Settling finds the post by it, puts the remembered lock on
  // and lets the draft go.
  await sandbox.restore('GET post/media-files/:id');
  await settleSentDrafts();
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toMatchObject([{ body: fansAccess }]);
  expect(await listDrafts('4')).toEqual([]);
});

it('tells once that a paid post did not get through', async () => {
  await signInAs(sandbox, 'maya');
  // The request is lost on the way out and the look-up still works, so it can be said for sure
  // that there is no post.
  await sandbox.drop('POST post');
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  await publishPost({ ...EMPTY_POST, content: 'Pier', fansAccess }, createDraftKeeper('4'));
  // publishPost has already told the member. Settling afterwards must find nothing left to tell,
  // and the list below has exactly one toast.
  await settleSentDrafts();
  expect(device.toasts).toEqual(["Your post wasn't published: you'll find it in Drafts."]);
  expect(await listDrafts('4')).toEqual([expect.not.objectContaining({ sent: expect.anything() })]);
});

it('locks a paid post that arrives after a gateway has given up on it', async () => {
  await signInAs(sandbox, 'maya');
  // The sandbox answers 504 and makes no post. The late arrival is played by actAs further down,
  // with the body that the server would have made.
  await sandbox.fail('POST post', { status: 504 });
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  await publishPost({ ...EMPTY_POST, content: 'Pier', fansAccess }, createDraftKeeper('4'));
  await sandbox.actAs('maya', 'POST', '/api/post', SAME_TEXT);
  await settleSentDrafts();
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toMatchObject([{ body: fansAccess }]);
  expect(await listDrafts('4')).toEqual([]);
});

it.each([
  ['as it was', {}],
  ['with other words', { content: 'Quay at dawn' }],
])(
  'locks what a slow server makes of a post that was sent again %s, and deletes neither',
  async (_, more) => {
    await signInAs(sandbox, 'maya');
    // The first try has no lock at all. The fansAccess is chosen only for the second one, and yet
    // both posts have to end up locked.
    await sandbox.fail('POST post', { status: 504 });
    await publishPost({ ...EMPTY_POST, content: 'Quay' }, createDraftKeeper('4'));
    const keeper = createDraftKeeper('4', (await listDrafts('4'))[0]?.id);
    const fields = fieldsOfDraft((await keeper.restoreDraft())!);
    const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
    // Moves the clock on, so that the second try goes out as a post of its own instead of waiting
    // for the first.
    waitAMinute();
    await publishPost({ ...fields, ...more, fansAccess }, keeper);
    // The first try turns up after all. The second has taken id 1001 by then, so this one becomes
    // 1002.
    await sandbox.actAs('maya', 'POST', '/api/post', { ...SAME_TEXT, content: 'Quay' });
    await settleSentDrafts();
    // The second round must not repeat anything: the list below allows one lock for each of the
    // two posts.
    await settleSentDrafts();
    // The member may have deleted the other one by hand.
    expect(await sandbox.requests('DELETE post/:id')).toEqual([]);
    expect(await sandbox.requests('POST fans/posts/:id/lock')).toMatchObject([
      { path: '/api/fans/posts/1001/lock', body: fansAccess },
      { path: '/api/fans/posts/1002/lock', body: fansAccess },
    ]);
  },
);

// A photo without words gives no text to compare, so a repost or a stranger photo by the same
// member could pass for it. Locking one of those would shut a post that was meant for everybody.
it.each([
  ['repost', '/api/post/107/repost', {}],
  [
    'photo of another phone',
    '/api/post',
    {
      content: '',
      files: [{ url: 'https://files.example/pier.jpg', mimetype: 'image/jpeg', filename: 'pier.jpg' }],
      link: '',
      tagUserIds: [],
      postType: 'public',
    },
  ],
])('takes no %s for a paid photo without words that never arrived', async (_, path, body) => {
  const before = await restartApp('maya');
  const media = [fromHandedFile({ url: device.files.add('waves.jpg'), mimetype: 'image/jpeg' })];
  // The photo never reaches the server, so whatever turns up later under this account is something
  // else.
  await sandbox.drop('POST post');
  const fansAccess = { access: 'subscribers', priceEur: null } as const;
  await before.publishPost({ ...EMPTY_POST, media, fansAccess }, before.createDraftKeeper('4'));
  await sandbox.actAs('maya', 'POST', path, body);
  // After the restart the app has to rely on what the phone has stored about the failed try.
  const app = await restartApp('maya');
  await app.settleSentDrafts();
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toEqual([]);
  // The draft must still hold its photo, because it is the member's only way to send it.
  expect(await listDrafts('4')).toMatchObject([{ media: [{}] }]);
});

it('keeps a photo without words that found no line, although another phone publishes one before a switch', async () => {
  await signInAs(sandbox, 'ava');
  const media = [fromHandedFile({ url: device.files.add('waves.jpg'), mimetype: 'image/jpeg' })];
  await sandbox.drop('POST post');
  await publishPost({ ...EMPTY_POST, media }, createDraftKeeper('1'));
  // Like the draft this has no words, and it does not even have a file. It must not count as the
  // draft's post.
  const other = { content: '', files: [], link: '', tagUserIds: [], postType: 'public' };
  await sandbox.actAs('ava', 'POST', '/api/post', other);
  // Leaving and coming back ends the session without a restart, so the modules stay loaded here,
  // unlike in the test before.
  await signInAs(sandbox, 'liam');
  await signInAs(sandbox, 'ava');
  await settleSentDrafts();
  expect(await listDrafts('1')).toMatchObject([{ media: [{}] }]);
});

it.each(['left as it was', 'changed', 'deleted'])(
  'locks a paid post that arrived, though its draft was opened before the line was back, and %s',
  async (how) => {
    await signInAs(sandbox, 'maya');
    const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
    await publishIntoTheDark('4', { content: 'Pier', fansAccess });
    const before = await restartApp('maya');
    const { keeper, fields } = await before.openDraft();
    // For the other two cases this is false, and spreading false adds nothing, so the fields are
    // saved as they were.
    const changes = how === 'changed' && { content: 'Pier at dawn', fansAccess: null };
    // With the draft gone, the lock still has to be put on. What was sent must therefore be
    // remembered apart from the draft.
    if (how === 'deleted') await keeper.discard();
    else await keeper.saveDraftNow({ ...fields, ...changes }, { full: true });

    const app = await restartApp('maya');
    await sandbox.restore('GET post/media-files/:id');
    await app.settleSentDrafts();
    // Settled twice on purpose: the lock below must have been asked for once and not once per
    // round.
    await app.settleSentDrafts();
    expect(await sandbox.requests('POST fans/posts/:id/lock')).toMatchObject([{ body: fansAccess }]);
    // Even the unchanged draft stays once it was opened and saved. Settling locks the post but
    // does not take the draft away from the member.
    expect(await listDrafts('4')).toHaveLength(how === 'deleted' ? 0 : 1);
    if (!changes) return;

    // Published after all, it is for everybody, as was chosen last.
    const changed = await app.openDraft();
    await app.publishPost(changed.fields, changed.keeper);
    // The post from the first try is taken up again. The new text goes out as a PUT, and the
    // number of POST requests stays at one.
    expect(await sandbox.requests('POST post')).toHaveLength(1);
    expect(await sandbox.requests('PUT post/:id')).toMatchObject([{ body: { content: 'Pier at dawn' } }]);
    // The first lock comes from settling, with the access chosen at first. The second carries null
    // and opens the post again, as the changed draft wants.
    expect(await sandbox.requests('POST fans/posts/:id/lock')).toMatchObject([
      {},
      { body: { access: null } },
    ]);
    expect(await listDrafts('4')).toEqual([]);
  },
);

it('takes a paid photo for published that was tried again without a line, and keeps no draft of it', async () => {
  await signInAs(sandbox, 'maya');
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  const media = [fromHandedFile({ url: device.files.add('pier.jpg'), mimetype: 'image/jpeg' })];
  await publishIntoTheDark('4', { media, fansAccess });
  const app = await restartApp('maya');
  const { keeper, fields } = await app.openDraft();
  // The look-up is still cut, so the app can't know whether the photo is out. It must not send it
  // a second time, and the count of POST requests below stays at one.
  await app.publishPost(fields, keeper);
  await sandbox.restore('GET post/media-files/:id');
  await app.settleSentDrafts();
  expect(await sandbox.requests('POST post')).toHaveLength(1);
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toMatchObject([{ body: fansAccess }]);
  // The tries before may have left toasts of their own, so only the last one matters: the member
  // finally hears how it ended.
  expect(device.toasts.at(-1)).toBe('Your post has been published.');
  expect(await listDrafts('4')).toEqual([]);
});

it('does not lock what another phone publishes hours after a paid post that never arrived', async () => {
  const before = await restartApp('maya');
  await sandbox.drop('POST post');
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  await before.publishPost({ ...EMPTY_POST, content: 'Pier', fansAccess }, before.createDraftKeeper('4'));
  await before.settleSentDrafts();
  const kept = device.storage.values.get('cq_unanswered_v1') ?? '';
  const hoursAgo = Date.now() - 2 * HOUR_MS;
  // Makes the stored record two hours old without touching anything else. The pattern finds "at"
  // or "sentAt" with its number, and $1 puts the same name back in front of the new time.
  device.storage.values.set('cq_unanswered_v1', kept.replaceAll(/"(at|sentAt)":\d+/g, `"$1":${hoursAgo}`));
  const app = await restartApp('maya');
  // The text is the same as that of the lost post, so age is what has to tell them apart here.
  await sandbox.actAs('maya', 'POST', '/api/post', SAME_TEXT);
  await app.settleSentDrafts();
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toEqual([]);
  // Nor is it looked for at every start from now on.
  expect(device.storage.values.get('cq_unanswered_v1')).toBe('{}');
});

// Both rows describe something that the first try had and the new one lacks: a time a day ahead,
// or a place. Neither is taken off by an edit, so the old post has to be deleted and a new one
// made.
it.each<[string, Partial<PostFields>, string | undefined]>([
  ['waits for its time', {}, new Date(Date.now() + DAY_MS).toISOString()],
  ['shows where the member is', { postLocation: { address: 'Pier 1', lat: 1.25, lnt: 2.5 } }, undefined],
])('replaces a post that got no answer and %s, when the draft no longer says so', async (_, more, time) => {
  await signInAs(sandbox, 'ava');
  await publishIntoTheDark('1', { content: 'Pier', ...more }, time);
  await sandbox.restore('GET post/media-files/:id');
  await sandbox.restore('GET post/scheduled-posts');
  const app = await restartApp('ava');
  const { keeper, fields } = await app.openDraft();
  // No scheduled time is passed and the place is set to null, so the post is now to go out at once
  // and without a location.
  await app.publishPost({ ...fields, postLocation: null }, keeper);
  expect(await sandbox.requests('DELETE post/:id')).toHaveLength(1);
  // The last request is compared with toEqual, so a leftover scheduledTime or location would fail
  // the test, which toMatchObject would let pass.
  expect((await sandbox.requests('POST post')).at(-1)?.body).toEqual({
    content: 'Pier',
    files: [],
    link: '',
    tagUserIds: [],
    postType: 'public',
  });
});

it('locks and edits a post that an earlier version sent, and whose draft is opened and changed', async () => {
  await signInAs(sandbox, 'maya');
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  await publishIntoTheDark('4', { content: 'Pier', fansAccess });
  const kept = device.storage.values.get('cq_unanswered_v1') ?? '';
  // Renames the key in the stored record, so the app finds one without "traces" and has to manage
  // with the rest of it.
  device.storage.values.set('cq_unanswered_v1', kept.replace('"traces"', '"unknown"'));
  const app = await restartApp('maya');
  // Opened before settling, so the composer already holds the draft when the lock is put on. The
  // lock must not wait for the composer.
  const { keeper, fields } = await app.openDraft();
  await sandbox.restore('GET post/media-files/:id');
  await app.settleSentDrafts();
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toMatchObject([{ body: fansAccess }]);
  await app.publishPost({ ...fields, content: 'Dunes' }, keeper);
  // The post that settling has found is remembered for the open draft, so publishing edits it and
  // sends no second one.
  expect(await sandbox.requests('POST post')).toHaveLength(1);
  expect(await sandbox.requests('PUT post/:id')).toMatchObject([{ body: { content: 'Dunes' } }]);
});

it('edits the post of a draft that was opened before the lock was on', async () => {
  const before = await restartApp('maya');
  // The post itself is answered normally. The app ends at the next step, when the lock is asked
  // for and not yet confirmed.
  const release = await sandbox.hold('POST fans/posts/:id/lock');
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  void before.publishPost({ ...EMPTY_POST, content: 'Pier', fansAccess }, before.createDraftKeeper('4'));
  await waitFor(async () => expect(await sandbox.requests('POST fans/posts/:id/lock')).toHaveLength(1));
  const app = await restartApp('maya');
  // Now the lock can go on at the server, although the app that asked for it is gone.
  await release();
  const { keeper, fields } = await app.openDraft();
  await app.publishPost({ ...fields, content: 'Dunes' }, keeper);
  // The draft must still know the post that came of it, or the changed text would go out as a
  // second post.
  expect(await sandbox.requests('POST post')).toHaveLength(1);
  expect(await sandbox.requests('PUT post/:id')).toMatchObject([{ body: { content: 'Dunes' } }]);
});

it('publishes once what was changed in the draft before a restart, whatever the first try has made', async () => {
  await signInAs(sandbox, 'ava');
  await publishIntoTheDark('1', { content: 'Pier' });
  const before = await restartApp('ava');
  const { keeper, fields } = await before.openDraft();
  // From here the draft says "Dunes" while the post at the server says "Pier". A search for the
  // new text would find nothing.
  await keeper.saveDraftNow({ ...fields, content: 'Dunes' }, { full: true });

  // Without a line nothing new is sent, and the first text is still the one to look for.
  const offline = await restartApp('ava');
  const early = await offline.openDraft();
  // The look-up is still cut, so this try can't tell what the first has made, and it must not send
  // a second post. Nor may it put "Dunes" in place of "Pier" as the text to look for.
  await offline.publishPost(early.fields, early.keeper);

  const online = await restartApp('ava');
  await sandbox.restore('GET post/media-files/:id');
  await online.settleSentDrafts();
  // The post is found under its old text, but the draft has newer words that are not out yet, so
  // it has to stay.
  expect(await listDrafts('1')).toMatchObject([{ content: 'Dunes' }]);
  const late = await online.openDraft();
  await online.publishPost(late.fields, late.keeper);
  // One POST over the first try and the restarts after it. The words changed since then reach the
  // server by the single PUT.
  expect(await sandbox.requests('POST post')).toHaveLength(1);
  expect(await sandbox.requests('PUT post/:id')).toMatchObject([{ body: { content: 'Dunes' } }]);
  expect(await listDrafts('1')).toEqual([]);
});

it('keeps the new text of a post that is out with the old one, however often the app ends on it', async () => {
  await signInAs(sandbox, 'ava');
  await publishIntoTheDark('1', { content: 'Pier' });
  await sandbox.restore('GET post/media-files/:id');
  // No edit gets an answer while this holds, so the app ends both times with the new text on its
  // way.
  const release = await sandbox.hold('PUT post/:id', { times: Infinity });
  // Each round adds one PUT, which is what time counts. The second round shows that the first
  // settling did not take the old post for the finished edit.
  for (const time of [1, 2]) {
    const before = await restartApp('ava');
    const { keeper, fields } = await before.openDraft();
    void before.publishPost({ ...fields, content: 'Dunes' }, keeper);
    await waitFor(async () => expect(await sandbox.requests('PUT post/:id')).toHaveLength(time));
    const after = await restartApp('ava');
    // The server still has "Pier", so settling must not call the draft done and remove it.
    await after.settleSentDrafts();
    expect(await listDrafts('1')).toMatchObject([{ content: 'Dunes' }]);
  }
  await release();
});

it('leaves a post that got no answer to the composer that has opened it, which publishes it once', async () => {
  await signInAs(sandbox, 'ava');
  const release = await sandbox.holdAnswer('POST post');
  void publishPost({ ...EMPTY_POST, content: 'Pier' }, createDraftKeeper('1'));
  await waitFor(async () => expect(await sandbox.requests('POST post')).toHaveLength(1));
  await signInAs(sandbox, 'liam');
  await signInAs(sandbox, 'ava');
  // Let go after the return, when the run that waited for it has already been stopped, so the post
  // exists and the draft still counts as unanswered.
  await release();

  const keeper = createDraftKeeper('1', (await listDrafts('1'))[0]?.id);
  // Has to come before settling: a draft that is open in a composer is left to that composer,
  // which then decides about the post.
  await keeper.restoreDraft();
  await settleSentDrafts();
  // Settling stays silent here. If it reported the post and removed the draft, the composer would
  // go on writing in something that is gone.
  expect(device.toasts).toEqual([]);
  await publishPost({ ...EMPTY_POST, content: 'Pier at dawn' }, keeper);
  expect(await sandbox.requests('POST post')).toHaveLength(1);
  expect(await sandbox.requests('PUT post/:id')).toMatchObject([{ body: { content: 'Pier at dawn' } }]);
  expect(await listDrafts('1')).toEqual([]);
});

it('keeps every post that got no answer closed until it is known what became of it', async () => {
  await signInAs(sandbox, 'ava');
  const release = await sandbox.holdAnswer('POST post', { times: 2 });
  // Each post gets a keeper of its own and so a draft of its own. Both are on their way at the
  // same time.
  for (const content of ['Pier', 'Dunes'])
    void publishPost({ ...EMPTY_POST, content }, createDraftKeeper('1'));
  await waitFor(async () => expect(await sandbox.requests('POST post')).toHaveLength(2));
  await signInAs(sandbox, 'liam');
  await signInAs(sandbox, 'ava');
  await release();

  // Stops settling in the middle of its look-up, so that the state in between can be seen.
  const answer = await sandbox.hold('GET post/media-files/:id');
  const settling = settleSentDrafts();
  // Both drafts have to be listed at once. If they were closed one after the other, the second
  // could be opened while its fate is still unknown.
  await waitFor(() => expect(draftsGoingOut.get()).toHaveLength(2));
  await answer();
  await settling;
  expect(draftsGoingOut.get()).toEqual([]);
  expect(await listDrafts('1')).toEqual([]);
});

it('leaves alone the wordless photo that another phone has published since a try that found no line', async () => {
  await signInAs(sandbox, 'ava');
  const media = [fromHandedFile({ url: device.files.add('waves.jpg'), mimetype: 'image/jpeg' })];
  await sandbox.drop('POST post');
  await publishPost({ ...EMPTY_POST, media }, createDraftKeeper('1'));
  const files = [{ url: 'https://files.example/pier.jpg', mimetype: 'image/jpeg', filename: 'pier.jpg' }];
  const other = { content: '', files, link: '', tagUserIds: [], postType: 'public' };
  // The same member posts a photo without words between the two tries. It matches the draft in
  // everything but the file.
  await sandbox.actAs('ava', 'POST', '/api/post', other);

  const keeper = createDraftKeeper('1', (await listDrafts('1'))[0]?.id);
  const draft = await keeper.restoreDraft();
  await publishPost(fieldsOfDraft(draft!), keeper);
  expect(await sandbox.requests('PUT post/:id')).toEqual([]);
  // The dropped try, the one from the other phone and the new try make three. The photo of the
  // other phone is not edited, so there is no PUT.
  expect(await sandbox.requests('POST post')).toHaveLength(3);
});

it('does not write one photo without words over another that was found after a lost answer', async () => {
  await signInAs(sandbox, 'ava');
  // Each call makes a new keeper, so the two photos end up in two drafts.
  const publish = (name: string) => {
    const media = [fromHandedFile({ url: device.files.add(name), mimetype: 'image/jpeg' })];
    return publishPost({ ...EMPTY_POST, media }, createDraftKeeper('1'));
  };
  await sandbox.drop('POST post');
  await publish('waves.jpg');
  const release = await sandbox.holdAnswer('POST post');
  void publish('pier.jpg');
  await waitFor(async () => expect(await sandbox.requests('POST post')).toHaveLength(2));
  await signInAs(sandbox, 'liam');
  await signInAs(sandbox, 'ava');
  await release();
  // Finds the second photo, which did arrive, and settles its draft. The first one never arrived,
  // and its draft is the one that is opened below.
  await settleSentDrafts();

  // What is known only while the app runs is gone.
  await signInAs(sandbox, 'liam');
  await signInAs(sandbox, 'ava');
  const keeper = createDraftKeeper('1', (await listDrafts('1'))[0]?.id);
  const draft = await keeper.restoreDraft();
  await publishPost(fieldsOfDraft(draft!), keeper);
  expect(await sandbox.requests('PUT post/:id')).toEqual([]);
  // The dropped waves.jpg, then pier.jpg, then waves.jpg again. An edit in place of the third
  // would have replaced the picture of pier.jpg.
  expect(await sandbox.requests('POST post')).toHaveLength(3);
});

it('locks a paid post at the next start, when the app ended before the lock was on', async () => {
  await signInAs(sandbox, 'maya');
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  const release = await sandbox.hold('POST fans/posts/:id/lock');
  void publishPost({ ...EMPTY_POST, content: 'Pier', fansAccess }, createDraftKeeper('4'));
  await waitFor(async () => expect(await sandbox.requests('POST fans/posts/:id/lock')).toHaveLength(1));
  await signInAs(sandbox, 'liam');
  // Released while somebody else is signed in, so the run that asked for the lock can't finish its
  // work.
  await release();
  await signInAs(sandbox, 'maya');
  await settleSentDrafts();
  // One from the run that was cut off and one from settling. The draft has to stay until then, as
  // the lock is not known to be on.
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toHaveLength(2);
  expect(await listDrafts('4')).toEqual([]);
});

it('locks a paid post once its member is back, when the line dropped and they left before the next try', async () => {
  await signInAs(sandbox, 'maya');
  // The first drop hits publishPost, the second hits settleSentDrafts after the return. The third
  // request finds the line working.
  await sandbox.drop('POST fans/posts/:id/lock', { times: 2 });
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  const locks = () => sandbox.requests('POST fans/posts/:id/lock');
  const publishing = publishPost({ ...EMPTY_POST, content: 'Pier', fansAccess }, createDraftKeeper('4'));
  await waitFor(async () => expect(await locks()).toHaveLength(1));
  // Signs in as somebody else between the dropped request and the next try. Another try now would
  // go out under the wrong member.
  await signInAs(sandbox, 'liam');
  await publishing;

  await signInAs(sandbox, 'maya');
  const settling = settleSentDrafts();
  await waitFor(async () => expect(await locks()).toHaveLength(2));
  await signInAs(sandbox, 'liam');
  await settling;
  // Both rounds ended with the member gone, so neither may leave a message for whoever is signed
  // in now.
  expect([device.toasts, device.alerts.open]).toEqual([[], []]);

  await signInAs(sandbox, 'maya');
  await settleSentDrafts();
  // The two dropped requests have no status to check, and the third has 200. The draft goes only
  // after that one.
  expect(await locks()).toMatchObject([{}, {}, { status: 200 }]);
  expect(await listDrafts('4')).toEqual([]);
});

it('keeps both texts when one draft is changed in two composers', async () => {
  // All of it within one millisecond.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  const below = createDraftKeeper('1');
  await below.saveDraftNow({ ...EMPTY_POST, content: 'First' });
  const [draft] = await listDrafts('1');
  // Opens the draft that the first keeper has made, so from here two keepers write to one id.
  const above = createDraftKeeper('1', draft?.id);
  await above.restoreDraft();
  await above.saveDraftNow({ ...EMPTY_POST, content: 'Second' });
  // Nothing was changed in this composer since its last save, so even a full save must not put
  // "First" back over "Second".
  await below.saveDraftNow({ ...EMPTY_POST, content: 'First' }, { full: true });
  expect(await listDrafts('1')).toMatchObject([{ content: 'Second' }]);
  // Now there is a change, and the stored draft is no longer the one this keeper wrote. It goes
  // into a draft of its own, and both texts are kept.
  await below.saveDraftNow({ ...EMPTY_POST, content: 'First!' });
  expect((await listDrafts('1')).map(({ content }) => content)).toEqual(['First!', 'Second']);
});

it('keeps the newer words, and locks both posts, when two tries come late', async () => {
  const app = await restartApp('maya');
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  // Neither try makes a post at first, so both are still open when the late ones arrive.
  await sandbox.fail('POST post', { status: 504, times: 2 });
  await app.publishPost({ ...EMPTY_POST, content: 'Dune', fansAccess }, app.createDraftKeeper('4'));
  const { keeper, fields } = await app.openDraft();
  waitAMinute();
  await app.publishPost({ ...fields, content: 'Dune at dawn' }, keeper);
  // The older words arrive first and become 1001. That post gets its lock, but it is not what the
  // draft says now, so the draft must stay.
  await sandbox.actAs('maya', 'POST', '/api/post', { ...SAME_TEXT, content: 'Dune' });
  await app.settleSentDrafts();
  expect(await listDrafts('4')).toMatchObject([{ content: 'Dune at dawn' }]);

  await sandbox.actAs('maya', 'POST', '/api/post', { ...SAME_TEXT, content: 'Dune at dawn' });
  await app.settleSentDrafts();
  // Two rounds of settling and two late posts, yet one lock for each: the second round does not
  // lock 1001 again.
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toMatchObject([
    { path: '/api/fans/posts/1001/lock' },
    { path: '/api/fans/posts/1002/lock' },
  ]);
});

it('takes off a photo that a slow server makes after it was cancelled, and nothing of another phone', async () => {
  const app = await restartApp('maya');
  const release = await sandbox.hold('POST post');
  // Once released the request is answered with 504, so no post is made yet and the cancelled one
  // may still come later.
  await sandbox.fail('POST post', { status: 504 });
  const media = [fromHandedFile({ url: device.files.add('mole.jpg'), mimetype: 'image/jpeg' })];
  const publishing = app.publishPost({ ...EMPTY_POST, media }, app.createDraftKeeper('4'));
  await waitFor(async () => expect(await sandbox.requests('POST post')).toHaveLength(1));
  // Takes the controller of the restarted app. The one imported at the top belongs to another
  // instance of the module and would stop nothing here.
  app.controller.abort();
  await release();
  await publishing;
  const [sent] = await sandbox.requests('POST post');
  const body = sent?.body as { files: object[] };
  // Everything is as it was sent except the address of the file, which stands for a photo that
  // another phone has uploaded.
  const files = body.files.map((file) => ({ ...file, url: 'https://files.example/mole.jpg' }));
  await sandbox.actAs('maya', 'POST', '/api/post', { ...body, files });
  await app.settleSentDrafts();
  expect(await sandbox.requests('DELETE post/:id')).toEqual([]);

  // This is the body as it was sent, file address included, so it is the cancelled post coming
  // late. It is the second one made and gets id 1002, and that is the one to be deleted.
  await sandbox.actAs('maya', 'POST', '/api/post', body);
  await app.settleSentDrafts();
  expect(await sandbox.requests('DELETE post/:id')).toMatchObject([{ path: '/api/post/1002' }]);
});

it('leaves up an AI video that another phone has published since it was cancelled here', async () => {
  await signInAs(sandbox, 'maya');
  const release = await sandbox.stall('POST post');
  // The video has a web address already, so a post from another phone can carry the very same one.
  // For such a file the address does not show who sent it.
  const media = [fromHandedFile({ url: 'https://files.example/ai.mp4', mimetype: 'video/mp4' })];
  const publishing = publishPost({ ...EMPTY_POST, media }, createDraftKeeper('4'));
  await waitFor(async () => expect(await sandbox.requests('POST post')).toHaveLength(1));
  controller.abort();
  // Returns although the request is still stalled, so cancelling does not wait for the server.
  await publishing;
  await sandbox.passTime(MINUTE_MS);
  const [sent] = await sandbox.requests('POST post');
  // Sends the same body a minute later. Nothing in it differs from the cancelled post, and
  // deleting it would take away something the member wants.
  await sandbox.actAs('maya', 'POST', '/api/post', sent?.body as object);
  await release();
  await settleSentDrafts();
  expect(await sandbox.requests('DELETE post/:id')).toEqual([]);
});

it('locks a scheduled post that arrived without an answer and that the member has moved to another time', async () => {
  await signInAs(sandbox, 'maya');
  const inHours = (hours: number) => new Date(Date.now() + hours * HOUR_MS).toISOString();
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  const scheduledTime = inHours(5);
  await sandbox.fail('POST post', { status: 504 });
  await publishPost({ ...EMPTY_POST, content: 'Pier', fansAccess }, createDraftKeeper('4'), {
    scheduledTime,
  });
  // The post arrives late with its first time, five hours ahead, and as the first one made it gets
  // id 1001.
  await sandbox.actAs('maya', 'POST', '/api/post', { ...SAME_TEXT, scheduledTime });
  // At fifty hours the time no longer fits the one that was sent, so a search that insists on the
  // same time would miss the post and leave it unlocked.
  await reschedule('1001', inHours(50));
  await settleSentDrafts();
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toMatchObject([{ body: fansAccess }]);
  expect(await listDrafts('4')).toEqual([]);
});

it('tells once that a cancelled text has come late, which its draft then edits', async () => {
  await signInAs(sandbox, 'maya');
  const release = await sandbox.hold('POST post');
  await sandbox.fail('POST post', { status: 504 });
  const publishing = publishPost({ ...EMPTY_POST, content: 'Pier' }, createDraftKeeper('4'));
  await waitFor(async () => expect(await sandbox.requests('POST post')).toHaveLength(1));
  // Cancelled while the request waits. The 504 that follows leaves open whether the server will
  // still make the post.
  controller.abort();
  await release();
  await publishing;
  // Nothing has arrived yet, so there is nothing to tell. The search has to go on, though, or the
  // late post below would go unnoticed.
  await settleSentDrafts();
  expect(device.toasts).toEqual([]);

  await sandbox.actAs('maya', 'POST', '/api/post', SAME_TEXT);
  await settleSentDrafts();
  // The second round finds the same post again and must not repeat the message.
  await settleSentDrafts();
  expect(device.toasts).toEqual([expect.stringContaining('The post that you cancelled may be out.')]);
  const keeper = createDraftKeeper('4', (await listDrafts('4'))[0]?.id);
  await publishPost({ ...fieldsOfDraft((await keeper.restoreDraft())!), content: 'Dunes' }, keeper);
  expect(await sandbox.requests('PUT post/:id')).toMatchObject([{ body: { content: 'Dunes' } }]);
  // A cancelled text that comes late is reported and left up, unlike the cancelled photo further
  // above, which is deleted. Its draft can then edit it.
  expect(await sandbox.requests('DELETE post/:id')).toEqual([]);
});

it('leaves up the first try that arrived while the second one was cancelled', async () => {
  await signInAs(sandbox, 'maya');
  await sandbox.fail('POST post', { status: 504 });
  const media = [fromHandedFile({ url: device.files.add('mole.jpg'), mimetype: 'image/jpeg' })];
  // This first try is not cancelled. The member wants it, so it has to stay up whatever happens to
  // the second.
  await publishPost({ ...EMPTY_POST, media }, createDraftKeeper('4'));
  const keeper = createDraftKeeper('4', (await listDrafts('4'))[0]?.id);
  const fields = fieldsOfDraft((await keeper.restoreDraft())!);
  const release = await sandbox.hold('POST post');
  waitAMinute();
  const publishing = publishPost(fields, keeper);
  await waitFor(async () => expect(await sandbox.requests('POST post')).toHaveLength(2));
  const [first, second] = await sandbox.requests('POST post');
  // The first try arrives while the second is still held, so it gets id 1001 and the second gets
  // 1002 on release.
  await sandbox.actAs('maya', 'POST', '/api/post', first?.body as object);
  controller.abort();
  await release();
  await publishing;
  // The delete request may go out after publishPost has returned, so the test waits for it.
  await waitFor(async () => expect(await sandbox.requests('DELETE post/:id')).toHaveLength(1));
  await settleSentDrafts();
  // Both posts show the same photo without words. Deleting by likeness could hit 1001, which was
  // never cancelled.
  expect(await sandbox.requests('DELETE post/:id')).toMatchObject([{ path: '/api/post/1002' }]);

  // Whoever has left it up for a day wants it.
  await sandbox.actAs('maya', 'POST', '/api/post', second?.body as object);
  // With the clock a day ahead, the post that was just made with the cancelled body is no longer
  // deleted, and the count of one is still that of 1002.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DAY_MS);
  await settleSentDrafts();
  expect(await sandbox.requests('DELETE post/:id')).toHaveLength(1);
});

it('publishes a cancelled post anew, rather than take the one that is being deleted for it', async () => {
  await signInAs(sandbox, 'ava');
  // Keeps the cancelled post at the server for a while, so that the next try with the same words
  // could still find it there.
  await sandbox.delay('DELETE post/:id', 500);
  const release = await sandbox.holdAnswer('POST post');
  const fields = { ...EMPTY_POST, content: 'Pier' };
  const cancelled = publishPost(fields, createDraftKeeper('1'));
  await waitFor(async () => expect(await sandbox.requests('POST post')).toHaveLength(1));
  controller.abort();
  await cancelled;
  await release();
  await publishPost(fields, createDraftKeeper('1'));
  // Had the second call taken the old post for its own, there would be one POST, and the deletion
  // would then have left the member with no post at all.
  expect(await sandbox.requests('POST post')).toHaveLength(2);
});

it('says nothing of a lock that fails when the post has been cancelled by then', async () => {
  await signInAs(sandbox, 'maya');
  const release = await sandbox.hold('POST fans/posts/:id/lock');
  // Queued behind the hold: the lock request fails once it is released, and by then the post has
  // been cancelled.
  await sandbox.fail('POST fans/posts/:id/lock');
  const fansAccess = { access: 'ppv', priceEur: 2.5 } as const;
  const publishing = publishPost({ ...EMPTY_POST, content: 'Pier', fansAccess }, createDraftKeeper('4'));
  await waitFor(async () => expect(await sandbox.requests('POST fans/posts/:id/lock')).toHaveLength(1));
  controller.abort();
  await release();
  await publishing;
  // The post was already out when it was cancelled, so it has to be deleted. A warning about its
  // lock would speak of a post that is gone.
  expect(await sandbox.requests('DELETE post/:id')).toHaveLength(1);
  expect(device.alerts.open).toEqual([]);
});
