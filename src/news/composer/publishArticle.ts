import { isRefusal } from '@/core/http/readFailure';
import {
  getAnonToken,
  isPublished,
  type NewsDraft,
  publishCorvNews,
  type PublishMode,
  submitAnonymousWithToken,
} from '@/news/article/corvNews';
import { files as phoneFiles } from '@/platform/files';

import type { MediaItem } from './scrubMedia';
import { uploadAnonymousMedia, uploadAuthoredMedia } from './uploadNewsMedia';

/** What the composer holds, as typed. */
export interface ArticleForm {
  mode: PublishMode;
  title: string;
  content: string;
  pseudonym: string;
  country: string | null;
  category: string;
  media: MediaItem[];
  what: string;
  when: string;
  where: string;
}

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
  pseudonym: form.mode === 'pseudonym' ? form.pseudonym.trim() || 'Anonimo' : null,
});

/** Deletes the picker's own copies, which still tell where they were taken. */
export function forgetPicked(media: MediaItem[]) {
  for (const { path } of media) phoneFiles.remove(path).catch(() => undefined);
}

/** One after the other, since each is held in memory. */
async function uploadAll(
  media: MediaItem[],
  upload: (item: MediaItem) => Promise<NewsDraft['files'][number]>,
) {
  const uploaded: NewsDraft['files'] = [];
  for (const item of media) uploaded.push(await upload(item));
  return uploaded;
}

/** Without an answer the article may be out all the same, and a new attempt would publish it twice. */
async function submitOnce(draft: NewsDraft, submit: (draft: NewsDraft) => Promise<unknown>) {
  try {
    await submit(draft);
  } catch (error) {
    if (isRefusal(error) || !(await isPublished(draft).catch(() => false))) throw error;
  }
}

export async function publishArticle(form: ArticleForm): Promise<void> {
  const draft = draftOf(form);
  if (form.mode === 'anonymous') {
    const token = await getAnonToken();
    const files = await uploadAll(form.media, (item) => uploadAnonymousMedia(item, token));
    await submitOnce({ ...draft, files }, (article) => submitAnonymousWithToken(token, article));
  } else {
    const files = await uploadAll(form.media, (item) => uploadAuthoredMedia(item));
    await submitOnce({ ...draft, files }, (article) => publishCorvNews(form.mode, article));
  }
  // Until now a new attempt needed them.
  forgetPicked(form.media);
}
