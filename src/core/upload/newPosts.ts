import { CanceledError } from 'axios';
import { isUndefined, noop, omitBy, orderBy } from 'es-toolkit';

import { Fennik } from '@/core/api/Fennik';
import { mainApi } from '@/core/http/apiClient';
import { requireRecord } from '@/core/http/requireRecord';
import { serverNow } from '@/core/http/serverClock';
import { isLocalPath } from '@/core/media/draftTokens';
import { createMaker } from '@/core/sending/createMaker';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { MINUTE_MS } from '@/lib/durations';
import {
  readId,
  readList,
  readNumber,
  readRecord,
  readText,
  unwrapData,
  type UnknownRecord,
} from '@/lib/read';
import { textHash } from '@/lib/textHash';

import { type NewPost, type PostCreateBody, postCreateBody } from './postCreateBody';
import { readFileNames, sharesFile } from './sentFiles';
import { unpublish } from './unpublish';
import { uploadMultipleImages } from './uploadMedia';
import type { UploadRun } from './uploadRun';

interface OwnPost {
  id: string;
  /** As the server has it. */
  data: UnknownRecord;
  /** For its time to come. */
  isWaiting: boolean;
}

interface Upload {
  draft: NewPost;
  run: UploadRun;
  /** Who is to pay for it, which is set once it is there. It is kept with what was sent. */
  access?: unknown;
}

const readOwnPosts = (list: unknown, isWaiting: boolean) =>
  readList(list, (value): OwnPost | undefined => {
    const data = readRecord(value);
    const id = readId(data.id);
    return id ? { id, data, isWaiting } : undefined;
  });

/** The member's newest posts and all that wait for their time, the last one made first. */
async function fetchOwnPosts({ draft: { scheduledTime } }: Upload): Promise<OwnPost[]> {
  /** One that goes out now can't be among those that wait, nor the other way round. */
  const unless = (isNeeded: boolean) => (error: unknown) => {
    if (isNeeded) throw error;
  };
  const [shown, waiting] = await Promise.all([
    Fennik.getPostMedia({ userId: getCurrentUser()?.id ?? '', page: 1 }).catch(unless(!scheduledTime)),
    mainApi.get('post/scheduled-posts').catch(unless(Boolean(scheduledTime))),
  ]);
  const all = [
    ...readOwnPosts(readRecord(unwrapData(shown)).posts, false),
    ...readOwnPosts(readRecord(unwrapData(waiting)).list, true),
  ];
  return orderBy(all, [({ id }) => Number(id)], ['desc']);
}

/** Whether all cancelled posts are off the server: a new try must not take one that goes for its own. */
const takenBack = createAccountStore<Promise<unknown>>(() => Promise.resolve());

/** A post that is sent arrives within this time, or never. */
const ARRIVAL_MS = 10 * MINUTE_MS;

/** The phone may take its clock to be ahead of the server's by nearly as much. */
const CLOCK_TOLERANCE_MS = 2000;

/** Tells whether a draft still holds what was sent. Its files are copies, so that their paths say nothing. */
export const contentsHash = ({ draft: { content, ...rest }, access }: Upload) =>
  textHash(
    content +
      JSON.stringify([rest, access], (name, value: unknown) =>
        name === 'key' || (typeof value === 'string' && isLocalPath(value)) ? undefined : value,
      ),
  );

/** An AI video was on the server before, and another phone may publish it as well. */
function ownFiles({ draft: { items } }: Upload, body?: PostCreateBody) {
  const known = items.map(({ url }) => url);
  return readFileNames(body?.files).filter(({ url }) => !known.includes(url));
}

const traceOf = (upload: Upload, body?: PostCreateBody) => ({
  contents: contentsHash(upload),
  text: textHash(upload.draft.content),
  files: readFileNames(body?.files),
  /** What no other phone can have published. */
  ownFiles: ownFiles(upload, body),
  scheduledTime: upload.draft.scheduledTime,
  access: upload.access,
  sentAt: serverNow(),
});

/**
 * Tells what came of a try from reposts, which are without a word too, and from what another phone has published. One that
 * waits may have been moved to another time since, and is still to be locked.
 */
function isOf({ data, isWaiting }: OwnPost, sent: UnknownRecord) {
  const dueAt = Math.max(
    readNumber(sent.sentAt) ?? Infinity,
    Date.parse(readText(sent.scheduledTime) ?? '') || 0,
  );
  const isLater = Date.parse(String(data.createdAt)) > dueAt + ARRIVAL_MS;
  return (
    !readId(data.parentId) &&
    textHash(readText(data.content) ?? '') === sent.text &&
    sharesFile(readFileNames(data.files), readFileNames(sent.files)) &&
    (!isWaiting || Boolean(sent.scheduledTime)) &&
    !isLater
  );
}

/**
 * A post that was cancelled on its way may have arrived, and others would see it. The same from after the cancel may be
 * what the member has published on another phone instead, unless it has a file of this one.
 */
async function takeBack(creating: Promise<unknown>, upload: Upload, sent: ReturnType<typeof traceOf>) {
  const latest = sent.ownFiles.length > 0 ? Infinity : serverNow() + CLOCK_TOLERANCE_MS;
  const answer = await creating.catch(noop);
  const earliest = sent.sentAt - CLOCK_TOLERANCE_MS;
  function isIt(post: OwnPost) {
    const madeAt = Date.parse(String(post.data.createdAt));
    const isOurs = sharesFile(readFileNames(post.data.files), sent.ownFiles);
    return isOf(post, sent) && isOurs && madeAt >= earliest && madeAt <= latest;
  }
  const known = readId(readRecord(unwrapData(answer)).id);
  await unpublish(async () => known ?? (await fetchOwnPosts(upload)).find(isIt)?.id);
}

async function create(upload: Upload, _: string, body: PostCreateBody): Promise<UnknownRecord> {
  const { run } = upload;
  run.throwIfStopped();
  const isSameMember = watchAccount();
  const sent = traceOf(upload, body);
  // A cancel does not stop what is on the server by then.
  const creating = Fennik.createPost(body);
  const cancelled = Promise.withResolvers<never>();
  function cancel() {
    const earlier = takenBack.get();
    if (isSameMember()) takenBack.set(Promise.all([earlier, takeBack(creating, upload, sent)]));
    cancelled.reject(new CanceledError());
  }
  run.signal.addEventListener('abort', cancel);
  try {
    return requireRecord(await Promise.race([creating, cancelled.promise]));
  } finally {
    // All uploads share the signal, and a later cancel is not about this post.
    run.signal.removeEventListener('abort', cancel);
  }
}

/** An edit keeps what it leaves out. */
const NOTHING_TAGGED = { countries: [], placeId: null, storeIds: [], productIds: [] };

/** Publishes posts, now or at their time. A refusal comes as an answer with an `error`. */
export const newPosts = createMaker({
  kind: 'post',
  async list(upload) {
    await takenBack.get();
    return fetchOwnPosts(upload);
  },
  newestFirst: true,
  async prepare({ draft, run }: Upload) {
    const localItems = draft.items.filter(({ url }) => !url);
    return postCreateBody(draft, await uploadMultipleImages(localItems, draft.aspectRatio, run));
  },
  create,
  async edit(made, _, body) {
    await Fennik.editPost(made.id, { ...NOTHING_TAGGED, ...omitBy(body, isUndefined) });
    return made;
  },
  async replace({ id, data, isWaiting }, { draft }) {
    const hadPlace = Boolean(readText(readRecord(data.location).address));
    const isOutdated = (isWaiting && !draft.scheduledTime) || (hadPlace && !draft.location);
    if (isOutdated) await Fennik.deletePost(id);
    return isOutdated;
  },
  traceOf,
  isIt: (post, _, sent) => isOf(post, sent),
  textOf: ({ draft }) => draft,
});
