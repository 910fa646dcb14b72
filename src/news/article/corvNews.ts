import { mainApi } from '@/core/http/apiClient';
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { bearerHeader } from '@/core/http/bearerHeader';
import { plainHttp } from '@/core/http/plainHttp';
import { refusePage, requireList } from '@/core/http/requireRecord';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import type { UploadRun } from '@/core/upload/uploadRun';
import { env } from '@/env';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readRecord, unwrapData } from '@/lib/read';
import {
  type CorvNewsArticle,
  type CorvNewsFile,
  readArticle,
  type Testimony,
} from '@/news/embed/CorvNewsArticle';
import { PAGE_SIZE } from '@/news/embed/fetchCorvNewsFeed';
import { crashReporter } from '@/platform/crashReporter';

const TIMEOUT_MS = 15_000;
const PUBLISH_TIMEOUT_MS = 20_000;
/** Of the news, to look for one article. */
const MOST_PAGES = 25;

export type PublishMode = 'real' | 'pseudonym' | 'anonymous';

/** What the composer sends. */
export interface NewsDraft {
  title: string;
  content: string;
  files: Pick<CorvNewsFile, 'url' | 'mimetype' | 'thumbnailUrl'>[];
  testimony: Testimony | null;
  category: string | null;
  country: string | null;
  pseudonym: string | null;
}

export const REPORT_REASONS = [
  'csam',
  'trafficking',
  'revenge_porn',
  'harassment',
  'incitement',
  'doxxing',
  'illegal',
  'other',
] as const;
export type ReportReason = (typeof REPORT_REASONS)[number];

/** Nothing in such a request tells whose it is: no token, no cookie, no language, no trace in a crash report. */
async function sendAnonymously(
  method: 'GET' | 'POST',
  path: string,
  data?: object,
  timeout = PUBLISH_TIMEOUT_MS,
) {
  const url = FennikBaseUrl + path;
  crashReporter.leaveOut(url);
  const answer = await plainHttp.request<unknown>({ method, url, data, timeout, withCredentials: false });
  return unwrapData(refusePage(answer.data));
}

/** One token serves the uploads and the submission of one article. */
export async function getAnonToken(): Promise<string> {
  const { token } = readRecord(await sendAnonymously('GET', 'corvnews/anon-token', undefined, TIMEOUT_MS));
  const text = readId(token);
  if (!text) throw new Error('corvnews: token non disponibile');
  return text;
}

export const fetchAnonUploadUrl = (token: string, file: { mimetype: string; filename: string }) =>
  sendAnonymously('POST', 'corvnews/anon-upload-url', { token, ...file });

export const submitAnonymousWithToken = (token: string, draft: NewsDraft) =>
  sendAnonymously('POST', 'corvnews/anonymous', { token, ...draft });

/** Under the member's name or a pseudonym. `run` holds whose it is. */
export async function submitAuthored(
  publishMode: Exclude<PublishMode, 'anonymous'>,
  draft: NewsDraft,
  run: UploadRun,
) {
  const headers = bearerHeader(await run.token('corvnews'));
  const options = { headers, timeoutMs: PUBLISH_TIMEOUT_MS, signal: run.signal };
  return unwrapData(await mainApi.post('corvnews', { publishMode, ...draft }, options));
}

/**
 * The articles of every country that are out since `time`, with some older ones. They are asked for without saying who
 * asks. It fails where not all of them could be read: something is missing only if none of the pages holds it.
 */
export async function fetchAnonymouslySince(time: number, page = 1): Promise<CorvNewsArticle[]> {
  if (page > MOST_PAGES) throw new Error('Too many articles to look through');
  const path = `corvnews/feed?scope=world&page=${page}`;
  const answer = readRecord(await sendAnonymously('GET', path, undefined, TIMEOUT_MS));
  const rows = requireList(answer.items, readRecord);
  const articles = readList(rows, readArticle);
  const last = articles.at(-1);
  const isOlder = Date.parse(last?.publishedAt ?? last?.createdAt ?? '') < time;
  if (isOlder || rows.length < PAGE_SIZE) return articles;
  return [...articles, ...(await fetchAnonymouslySince(time, page + 1))];
}

/** Answers null when there is no such article. */
export async function fetchCorvNewsArticle(id: string): Promise<CorvNewsArticle | null> {
  try {
    const answer = await mainApi.get(apiPath`corvnews/${id}`, { timeoutMs: TIMEOUT_MS });
    return readArticle(unwrapData(answer)) ?? null;
  } catch (error) {
    const { data } = readRecord(readRecord(error).response);
    if (JSON.stringify(data ?? null).includes('CORVNEWS_NOT_FOUND')) return null;
    throw error;
  }
}

export async function reportCorvNews(id: string, reason: ReportReason): Promise<void> {
  await answerOrRepeat(['news report', id], () =>
    mainApi.post(apiPath`corvnews/${id}/report`, { reason }, { timeoutMs: TIMEOUT_MS }),
  );
}

/** Where an article stands on the web. */
export const corvNewsPublicUrl = (id: string) =>
  `https://${env.newsHost}/corvnews?id=${encodeURIComponent(id)}`;
