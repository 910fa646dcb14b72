import { isEqual } from 'es-toolkit';

import { isRefusal, mayStillRun } from '@/core/http/readFailure';
import { serverNow } from '@/core/http/serverClock';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { notSent } from '@/core/sending/notSent';
import { startUploadRun } from '@/core/upload/uploadRun';
import { readId, readRecord } from '@/lib/read';
import {
  fetchAnonymouslySince,
  getAnonToken,
  type NewsDraft,
  type PublishMode,
  submitAnonymousWithToken,
  submitAuthored,
} from '@/news/article/corvNews';
import { newsChanges } from '@/news/article/newsChanges';
import type { CorvNewsArticle } from '@/news/embed/CorvNewsArticle';

import { type MediaItem, type ScrubbedFile, scrubMedia } from './scrubMedia';
import { uploadAnonymousMedia, uploadAuthoredMedia } from './uploadNewsMedia';

/** What the composer holds, as typed. */
export interface ArticleForm {
  mode: PublishMode;
  title: string;
  content: string;
  pseudonym: string;
  country: string | null;
  category: string;
  /** As picked, or made anew by an earlier attempt. */
  media: readonly (MediaItem | ScrubbedFile)[];
  what: string;
  when: string;
  where: string;
}

/** An attempt that got no answer, so that the article may be out. */
export interface UnansweredTry {
  mode: PublishMode;
  draft: NewsDraft;
  /** The paths of its photos and videos on the phone. */
  media: readonly string[];
  /** By the server's clock. */
  at: number;
}

/** What the composer keeps for the next attempt. */
export interface Attempts {
  unanswered: readonly UnansweredTry[];
  keepUnanswered: (tries: readonly UnansweredTry[]) => void;
  /** A file was made anew, and nothing needs the picked one any more. */
  replaceMedia: (picked: MediaItem, scrubbed: ScrubbedFile) => void;
}

const CLOCK_TOLERANCE_MS = 5_000;

function testimonyOf({ what, when, where }: ArticleForm): NewsDraft['testimony'] {
  const [seen, happenedAt, place] = [what, when, where].map((text) => text.trim() || undefined);
  return seen || happenedAt || place ? { what: seen, happenedAt, place } : null;
}

export const draftOf = (form: ArticleForm): NewsDraft => ({
  title: form.title.trim(),
  content: form.content.trim(),
  files: [],
  testimony: testimonyOf(form),
  category: form.category.trim() || null,
  country: form.country,
  // The same in every language, which would tell something of the writer.
  pseudonym: form.mode === 'pseudonym' ? form.pseudonym.trim() || 'Anonimo' : null,
});

/** Anybody may have published the same words, also this member under another name. */
const isOf =
  ({ mode, draft, at }: UnansweredTry) =>
  (article: CorvNewsArticle) =>
    article.publishMode === mode &&
    (article.pseudonym ?? null) === draft.pseudonym &&
    article.title === draft.title &&
    article.content === draft.content &&
    Date.parse(article.createdAt ?? article.publishedAt ?? '') >= at - CLOCK_TOLERANCE_MS;

/** Nobody is asked for the new article, because only its writer knows of it yet. */
function showInLists({ draft, mode }: UnansweredTry, answer: unknown) {
  const id = readId(readRecord(answer).id);
  if (!id) return;
  const { testimony, category, country, pseudonym, ...article } = draft;
  newsChanges.add({
    ...article,
    id,
    publishMode: mode,
    pseudonym: pseudonym ?? undefined,
    testimony: testimony ?? undefined,
    category: category ?? undefined,
    country: country ?? undefined,
    verified: false,
    createdAt: new Date(serverNow()).toISOString(),
  });
}

/** The earliest of these that is out after all. */
async function findPublished(unanswered: readonly UnansweredTry[]) {
  const [first] = unanswered;
  const published = first ? await fetchAnonymouslySince(first.at - CLOCK_TOLERANCE_MS) : [];
  for (const tried of unanswered) {
    const article = published.find(isOf(tried));
    if (article) return { tried, article };
  }
  return undefined;
}

const pathsOf = (media: ArticleForm['media']) => media.map(({ path }) => path);

const isUnchanged = ({ mode, draft, media }: UnansweredTry, form: ArticleForm) =>
  mode === form.mode &&
  isEqual(media, pathsOf(form.media)) &&
  isEqual({ ...draft, files: [] }, draftOf(form));

/** It ends with the account that began it. */
export async function publishArticle(
  form: ArticleForm,
  { unanswered, keepUnanswered, replaceMedia }: Attempts,
): Promise<void> {
  const run = startUploadRun();
  const { mode } = form;
  const draft = draftOf(form);

  const earlier = await findPublished(unanswered);
  if (earlier) {
    keepUnanswered([]);
    newsChanges.add(earlier.article);
    if (isUnchanged(earlier.tried, form)) return;
    throw new AlreadyMadeError();
  }

  // Before anything can fail on the way: what the camera wrote into them shall not wait for the next attempt.
  const files: ScrubbedFile[] = [];
  for (const item of form.media) {
    const file = 'fileName' in item ? item : await scrubMedia(item).catch(notSent);
    if (file !== item) replaceMedia(item, file);
    files.push(file);
  }

  const token = mode === 'anonymous' ? await getAnonToken().catch(notSent) : '';
  for (const file of files) {
    run.throwIfStopped();
    const uploading =
      mode === 'anonymous' ? uploadAnonymousMedia(file, token, run) : uploadAuthoredMedia(file, run);
    draft.files.push(await uploading.catch(notSent));
  }

  run.throwIfStopped();
  const trying = { mode, draft, media: pathsOf(files), at: serverNow() };
  try {
    const answer = await (mode === 'anonymous'
      ? submitAnonymousWithToken(token, draft)
      : submitAuthored(mode, draft, run));
    showInLists(trying, answer);
  } catch (error) {
    if (isRefusal(error)) throw error;
    // Without an answer it may be out all the same, and a new attempt would publish it twice.
    keepUnanswered([...unanswered, trying]);
    const published = await findPublished([trying]).catch(() => 'unknown' as const);
    if (!published && !mayStillRun(error)) notSent(error);
    if (!published || published === 'unknown') throw error;
    newsChanges.add(published.article);
  }
  // The next member of this phone hears nothing of it.
  run.throwIfStopped();
}
