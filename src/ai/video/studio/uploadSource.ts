import { CodedError } from '@/core/http/CodedError';
import { readFailure } from '@/core/http/readFailure';
import { uploadMediaForStory } from '@/core/upload/uploadMedia';
import type { UploadRun } from '@/core/upload/uploadRun';

import { type AiVideoSource, isVideoMedia } from './AiVideoSource';

export const UPLOAD_FAILED = 'AIV_UPLOAD_FAILED';

/** A source that did not reach the server. `failure` is that of the upload. */
export class AiUploadError extends CodedError {
  override name = 'AiUploadError';
}

/** Answers the public address of the uploaded source. */
export async function uploadSource(source: AiVideoSource, run: UploadRun): Promise<string> {
  const { path, type = 'image/jpeg', fileName } = source;
  const mediaType = isVideoMedia(source) ? 'video' : 'image';
  try {
    return (await uploadMediaForStory({ path, type, fileName, mediaType }, undefined, run)).url;
  } catch (cause) {
    run.throwIfStopped();
    throw new AiUploadError(UPLOAD_FAILED, { ...readFailure(cause), code: UPLOAD_FAILED });
  }
}
