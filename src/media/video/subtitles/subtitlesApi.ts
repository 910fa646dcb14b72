import { isEqual } from 'es-toolkit';

import { mainApi } from '@/core/http/apiClient';
import { CodedError } from '@/core/http/CodedError';
import { readFailure } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { apiPath } from '@/lib/apiPath';
import { createAccountStore } from '@/lib/createAccountStore';
import { readRecord, readText, unwrapData } from '@/lib/read';
import { useStore } from '@/lib/useStore';

import { isPreparing, NO_SUBTITLES, readPostSubtitles, type Cue, type PostSubtitles } from './PostSubtitles';

const WRITE_OPTIONS = { timeoutMs: 20_000 };

const LIFETIME_MS: Record<PostSubtitles['status'], number> = {
  ready: 30 * 60_000,
  pending: 15_000,
  processing: 15_000,
  none: 5 * 60_000,
  failed: 5 * 60_000,
};

interface Entry {
  value?: PostSubtitles;
  expiresAt: number;
  /** The one read whose answer may still be stored. A later read or a write takes its place. */
  reading?: Promise<PostSubtitles>;
}

const cache = createAccountStore(() => new Map<string, Entry>());

const pathOf = (postId: string) => apiPath`post/${postId}/subtitles`;
const setEntry = (postId: string, entry: Entry) =>
  cache.update((entries) => new Map(entries).set(postId, entry));

function remember(postId: string, value: PostSubtitles) {
  setEntry(postId, { value, expiresAt: Date.now() + LIFETIME_MS[value.status] });
  return value;
}

export const peekSubtitles = (postId: string) => cache.get().get(postId)?.value;

/** Follows what is known of a post's subtitles, so that a save in the editor shows on the video at once. */
export const useKnownSubtitles = (postId: string) => useStore(cache, (entries) => entries.get(postId)?.value);

/** An answer without a status is read as "none". Where there are some, it tells nothing. */
async function fetchSubtitles(postId: string): Promise<PostSubtitles> {
  const answer = readRecord(unwrapData(await mainApi.get(pathOf(postId))));
  const known = peekSubtitles(postId)?.status ?? 'none';
  if (known !== 'none' && !readText(answer.status)) throw new CodedError('SUBTITLES_UNREADABLE');
  return readPostSubtitles(answer);
}

function startReading(postId: string, fetching: Promise<PostSubtitles>): Promise<PostSubtitles> {
  const reading: Promise<PostSubtitles> = fetching.then((value) => {
    const latest = cache.get().get(postId);
    return latest?.reading === reading
      ? remember(postId, value)
      : (latest?.reading ?? latest?.value ?? value);
  });
  setEntry(postId, { expiresAt: 0, ...cache.get().get(postId), reading });
  return reading;
}

/** A failure changes nothing, and what was never read counts as "none": the video plays just as well. */
const withoutFailure = (postId: string, fetching: Promise<PostSubtitles>) =>
  fetching.catch(() => peekSubtitles(postId) ?? NO_SUBTITLES);

/** Never rejects. */
export function loadSubtitles(postId: string, force = false): Promise<PostSubtitles> {
  const entry = cache.get().get(postId);
  if (!force && entry?.reading) return entry.reading;
  if (!force && entry?.value && Date.now() < entry.expiresAt) return Promise.resolve(entry.value);
  return startReading(postId, withoutFailure(postId, fetchSubtitles(postId)));
}

/** Rejects, for the editor, which must know whether there are any. */
export function openSubtitles(postId: string): Promise<PostSubtitles> {
  const fetching = fetchSubtitles(postId);
  const reading = startReading(postId, withoutFailure(postId, fetching));
  return fetching.then(() => reading);
}

const rememberOwn = (postId: string, answer: unknown) =>
  remember(postId, { ...readPostSubtitles(unwrapData(answer)), mine: true });

/** Starts the transcription. `force` starts it again when subtitles exist or have failed. */
export async function requestSubtitles(postId: string, force = false): Promise<PostSubtitles> {
  const known = peekSubtitles(postId);
  const request = mainApi.post(pathOf(postId), force ? { force } : {}, WRITE_OPTIONS);
  return answerOr(
    request.then((answer) => rememberOwn(postId, answer)),
    async () => {
      // Without an answer it may have begun, and the lines that the member sees would be gone.
      const now = await openSubtitles(postId);
      const isNew = now.status === 'ready' && !isEqual(now.cues, known?.cues);
      return isNew || isPreparing(now) ? now : undefined;
    },
  );
}

export async function saveSubtitles(postId: string, cues: readonly Cue[]): Promise<PostSubtitles> {
  const save = () => mainApi.put(pathOf(postId), { cues }, WRITE_OPTIONS);
  return rememberOwn(postId, await answerOrRepeat(['subtitles', postId], save));
}

export async function removeSubtitles(postId: string): Promise<void> {
  await answerOrRepeat(['subtitles', postId], () => mainApi.delete(pathOf(postId), WRITE_OPTIONS));
  remember(postId, { ...NO_SUBTITLES, mine: true });
}

export const subtitlesErrorCode = (error: unknown) => readFailure(error).message;
