import { CanceledError } from 'axios';
import { noop } from 'es-toolkit';

import { Fennik } from '@/core/api/Fennik';
import { mainApi } from '@/core/http/apiClient';
import { requireRecord } from '@/core/http/requireRecord';
import { serverNow } from '@/core/http/serverClock';
import { createMaker } from '@/core/sending/createMaker';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { watchAccount } from '@/lib/accountChange';
import { readId, readList, readRecord, readText, unwrapData, type UnknownRecord } from '@/lib/read';

import { type NewPost, type PostCreateBody, postCreateBody } from './postCreateBody';
import { uploadMultipleImages } from './uploadMedia';
import type { UploadRun } from './uploadRun';

interface OwnPost {
  id: string;
  /** As the server has it. */
  data: UnknownRecord;
}

interface Upload {
  draft: NewPost;
  run: UploadRun;
}

function readOwnPost(value: unknown): OwnPost | undefined {
  const data = readRecord(value);
  const id = readId(data.id);
  return id ? { id, data } : undefined;
}

/** The newest of the member's posts, and all that wait for their time. */
async function fetchOwnPosts(): Promise<OwnPost[]> {
  const [shown, waiting] = await Promise.all([
    Fennik.getPostMedia({ userId: getCurrentUser()?.id ?? '', page: 1 }),
    mainApi.get('post/scheduled-posts'),
  ]);
  return [
    ...readList(readRecord(unwrapData(shown)).posts, readOwnPost),
    ...readList(readRecord(unwrapData(waiting)).list, readOwnPost),
  ];
}

const isOf = ({ data }: OwnPost, content: string) => (readText(data.content) ?? '') === content;

/** A post that was cancelled on its way may have arrived, and others would see it. */
async function takeBack(creating: Promise<unknown>, { content }: PostCreateBody, sentAt: number) {
  const isSameMember = watchAccount();
  const answer = await creating.catch(noop);
  const isIt = (post: OwnPost) => isOf(post, content) && Date.parse(String(post.data.createdAt)) >= sentAt;
  const id = readId(readRecord(unwrapData(answer)).id) ?? (await fetchOwnPosts()).find(isIt)?.id;
  if (id && isSameMember()) await Fennik.deletePost(id);
}

async function create({ run }: Upload, _: string, body: PostCreateBody): Promise<UnknownRecord> {
  run.throwIfStopped();
  const isSameMember = watchAccount();
  const sentAt = serverNow();
  // A cancel does not stop what is on the server by then.
  const creating = Fennik.createPost(body);
  const cancelled = Promise.withResolvers<never>();
  function cancel() {
    if (isSameMember()) takeBack(creating, body, sentAt).catch(noop);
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

/** Publishes posts, now or at their time. A refusal comes as an answer with an `error`. */
export const newPosts = createMaker({
  kind: 'post',
  list: fetchOwnPosts,
  async prepare({ draft, run }: Upload) {
    const localItems = draft.items.filter(({ url }) => !url);
    return postCreateBody(draft, await uploadMultipleImages(localItems, draft.aspectRatio, run));
  },
  create,
  async edit(made, _, body) {
    await Fennik.editPost(made.id, body);
    return made;
  },
  isIt: (post, { draft }) => isOf(post, draft.content),
  textOf: ({ draft }) => draft,
});
