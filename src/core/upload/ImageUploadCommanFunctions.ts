import type { Dispatch } from '@reduxjs/toolkit';

import { readFailure } from '@/core/http/readFailure';
import { scrollToTop } from '@/core/store/slices/appActions';
import { clearState, uploadImageLoader } from '@/core/store/slices/composerSlice';
import { newPosts } from '@/core/upload/newPosts';
import type { NewPost } from '@/core/upload/postCreateBody';
import { startUploadRun } from '@/core/upload/uploadRun';
import { readRecord } from '@/lib/read';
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
  /** The draft that it is published from, so that no second post comes of it. */
  formId?: string;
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

function reportFailure(error: unknown, sent: NewPost) {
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
  toast.show(message || UNKNOWN_FAILURE, toast.LONG);
}

/** Uploads a draft's media and creates the post. It never rejects: the store, the callbacks and a toast tell the outcome. */
export async function ImageUploadCommanFunctions(
  draft: NewPost,
  dispatch: Dispatch,
  { afterCreate, onSuccess, onError, onDone, formId }: PublishCallbacks = {},
): Promise<void> {
  const run = startUploadRun();
  const closeComposer = () => {
    dispatch(scrollToTop(true));
    dispatch(clearState());
  };

  dispatch(uploadImageLoader(true));
  try {
    const { data, error } = readRecord(await newPosts.begin(formId)({ draft, run }));
    if (error) await notify(onError, error);
    else {
      await notify(afterCreate, data);
      await notify(onSuccess, data);
    }
    // The callback may refresh the feed with the composer's state, so that is cleared last.
    dispatch(uploadImageLoader(false));
    await notify(onDone);
    closeComposer();
  } catch (error) {
    closeComposer();
    await notify(onError, error);
    reportFailure(error, draft);
  }
}
