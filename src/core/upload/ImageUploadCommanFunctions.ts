import type { Dispatch } from '@reduxjs/toolkit';
import { CanceledError } from 'axios';

import { readFailure } from '@/core/http/readFailure';
import { scrollToTop } from '@/core/store/slices/appActions';
import { clearState, uploadImageLoader } from '@/core/store/slices/composerSlice';
import { newPosts } from '@/core/upload/newPosts';
import type { NewPost } from '@/core/upload/postCreateBody';
import { unpublish } from '@/core/upload/unpublish';
import { startUploadRun } from '@/core/upload/uploadRun';
import { watchAccount } from '@/lib/accountChange';
import { readId, readRecord } from '@/lib/read';
import { crashReporter } from '@/platform/crashReporter';
import { toast } from '@/ui/toast';

export interface PublishCallbacks {
  /** Awaited before `onSuccess`, for work that needs the new post's id. */
  afterCreate?: (post: unknown) => unknown;
  onSuccess?: (post: unknown) => void;
  /** Also gets a cancel. It answers true once it has told the member. */
  onError?: (error: unknown) => unknown;
  /** Called once the server has answered, whether or not it took the post. */
  onDone?: () => void;
  /** The draft that it is published from, so that no second post comes of it. */
  formId?: string;
  /** Who is to pay for it. The caller sets it once the post is there. */
  access?: unknown;
}

const UNKNOWN_FAILURE = 'An unknown error occurred while posting. Please try again later';
const MAX_REPORTED_ANSWER = 500;

async function notify(callback: ((value: unknown) => unknown) | undefined, value?: unknown) {
  try {
    return await callback?.(value);
  } catch {
    // The post's fate is settled; a caller's own failure must not pass for a failed post.
    return undefined;
  }
}

function reportFailure(error: unknown, sent: NewPost, isTold: boolean) {
  const { kind, status, body, message } = readFailure(error);
  if (kind === 'canceled') return;

  crashReporter.captureException(error, {
    tags: { feature: 'fennik.post.create' },
    extra: {
      status,
      serverError: body.error,
      serverMessage: body.message,
      answer: JSON.stringify(body).slice(0, MAX_REPORTED_ANSWER),
      bodyKeys: Object.entries(sent).flatMap(([key, value]) => (value === undefined ? [] : key)),
    },
  });
  if (!isTold) toast.show(message || UNKNOWN_FAILURE, toast.LONG);
}

/** The upload that the feed shows. One of another account may end after it has begun. */
let shown: object | undefined;

/** Uploads a draft's media and creates the post. It never rejects: the store, the callbacks and a toast tell the outcome. */
export async function ImageUploadCommanFunctions(
  draft: NewPost,
  dispatch: Dispatch,
  { afterCreate, onSuccess, onError, onDone, formId, access }: PublishCallbacks = {},
): Promise<void> {
  const run = startUploadRun();
  const isSameMember = watchAccount();
  const closeComposer = () => {
    if (shown !== run) return;
    dispatch(scrollToTop(true));
    dispatch(clearState());
    shown = undefined;
  };

  shown = run;
  dispatch(uploadImageLoader(true));
  // What has been sent by then is still to be found and taken back.
  run.signal.addEventListener('abort', closeComposer);
  try {
    const { data, error } = readRecord(await newPosts.begin(formId)({ draft, run, access }));
    if (error) await notify(onError, error);
    else {
      await notify(afterCreate, data);
      if (run.signal.aborted && isSameMember()) {
        await unpublish(async () => readId(readRecord(data).id));
        throw new CanceledError();
      }
      await notify(onSuccess, data);
    }
    // The callback may refresh the feed with the composer's state, so that is cleared last.
    if (shown === run) dispatch(uploadImageLoader(false));
    await notify(onDone);
    closeComposer();
  } catch (error) {
    closeComposer();
    reportFailure(error, draft, (await notify(onError, error)) === true);
  } finally {
    run.signal.removeEventListener('abort', closeComposer);
  }
}
