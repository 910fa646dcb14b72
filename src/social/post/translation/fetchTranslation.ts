/*
 * Asks the server for a post's or comment's translation into the current app language and turns
 * the untyped answer into a `PostTranslation`. A failed request or an unusable answer rejects, and
 * the caller shows that as an error.
 */
import { mainApi } from '@/core/http/apiClient';
import { getLanguage } from '@/i18n/appLanguage';
import { apiPath } from '@/lib/apiPath';
import { readRecord, readText, unwrapData } from '@/lib/read';

const TIMEOUT_MS = 30_000;

export interface PostTranslation {
  text: string;
  sourceLang?: string;
  /** The text is already in the app language. */
  same: boolean;
}

/** The comment is translated when there is one, else the post. */
export interface TranslationTarget {
  postId?: string;
  commentId?: string;
}

export async function fetchTranslation({
  postId = '',
  commentId,
}: TranslationTarget): Promise<PostTranslation> {
  const path = commentId
    ? apiPath`post/comment/${commentId}/translation`
    : apiPath`post/${postId}/translation`;
  const answer = await mainApi.get(path, { params: { lang: getLanguage() }, timeoutMs: TIMEOUT_MS });
  const { text, sourceLang, same } = readRecord(unwrapData(answer));
  // Anything but a literal `true` counts as not the same.
  const translation = { text: readText(text) ?? '', sourceLang: readText(sourceLang), same: same === true };
  // An empty text passes when `same` is set, because then no translation is shown.
  if (!translation.text && !translation.same) throw new Error('The answer holds no translation');
  return translation;
}
