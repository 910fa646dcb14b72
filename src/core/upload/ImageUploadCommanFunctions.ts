import type { Dispatch } from '@reduxjs/toolkit';

import { Fennik } from '@/core/api/Fennik';
import { answerOrFind } from '@/core/http/answerOrFind';
import { readFailure } from '@/core/http/readFailure';
import { serverNow } from '@/core/http/serverClock';
import { scrollToTop } from '@/core/store/slices/appActions';
import { clearState, uploadImageLoader } from '@/core/store/slices/composerSlice';
import { findPosted } from '@/core/upload/findPosted';
import { type PostCreateBody, postCreateBody, type NewPost } from '@/core/upload/postCreateBody';
import { uploadMultipleImages } from '@/core/upload/uploadMedia';
import { startUploadRun } from '@/core/upload/uploadRun';
import { isRecord, readRecord } from '@/lib/read';
import { crashReporter } from '@/platform/crashReporter';
import { toast } from '@/ui/toast';

export interface PublishCallbacks {
  /** Awaited before `onSuccess`, for work that needs the new post's id. */
  afterCreate?: (post: unknown) => unknown;
  onSuccess?: (post: unknown) => void;
  /** Also gets a cancel. */
  onError?: (error: unknown) => void;
  /** Called once the server has answered, whether or not it took the post. */
  onDone?: () => void;
}

const UNKNOWN_FAILURE = 'An unknown error occurred while posting. Please try again later';
const MAX_REPORTED_ANSWER = 500;

async function notify(callback: ((value: unknown) => unknown) | undefined, value?: unknown) {
  try {
    await callback?.(value);
  } catch {
    // The post's fate is settled; a caller's own failure must not pass for a failed post.
  }
}

function reportFailure(error: unknown, sent?: PostCreateBody) {
  const { kind, status, body, message } = readFailure(error);
  if (kind === 'canceled') return;

  crashReporter.captureException(error, {
    tags: { feature: 'fennik.post.create' },
    extra: {
      status,
      serverError: body.error,
      serverMessage: body.message,
      answer: JSON.stringify(body).slice(0, MAX_REPORTED_ANSWER),
      bodyKeys: Object.entries(sent ?? {}).flatMap(([key, value]) => (value === undefined ? [] : key)),
    },
  });
  toast.show(message || UNKNOWN_FAILURE, toast.LONG);
}

/** Uploads a draft's media and creates the post. It never rejects: the store, the callbacks and a toast tell the outcome. */
export async function ImageUploadCommanFunctions(
  draft: NewPost,
  dispatch: Dispatch,
  { afterCreate, onSuccess, onError, onDone }: PublishCallbacks = {},
): Promise<void> {
  const run = startUploadRun();
  let body: PostCreateBody | undefined;
  const closeComposer = () => {
    dispatch(scrollToTop(true));
    dispatch(clearState());
  };

  dispatch(uploadImageLoader(true));
  try {
    const localItems = draft.items.filter(({ url }) => !url);
    body = postCreateBody(draft, await uploadMultipleImages(localItems, draft.aspectRatio, run));
    run.throwIfStopped();
    const sent = body;
    const sentAt = serverNow();
    const answer = await answerOrFind(Fennik.createPost(sent, run.signal), async () =>
      run.signal.aborted ? undefined : findPosted(sent, sentAt),
    );

    const { data, error } = readRecord(answer);
    if (isRecord(answer) && !error) {
      await notify(afterCreate, data);
      await notify(onSuccess, data);
    } else {
      await notify(onError, error ?? new Error('create failed'));
    }
    // The callback may refresh the feed with the composer's state, so that is cleared last.
    dispatch(uploadImageLoader(false));
    if (answer) await notify(onDone);
    closeComposer();
  } catch (error) {
    closeComposer();
    await notify(onError, error);
    reportFailure(error, body);
  }
}
