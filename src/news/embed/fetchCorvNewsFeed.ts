import { mainApi } from '@/core/http/apiClient';
import { readId, readList, readRecord, readText, unwrapData } from '@/lib/read';

const TIMEOUT_MS = 15_000;

export interface CorvNewsArticle {
  id: string;
  title: string;
  thumbnailUrl?: string;
  publishedAt?: string;
  category?: string;
}

function readArticle(value: unknown): CorvNewsArticle | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  const [file] = readList(sent.files, readRecord);
  if (!id) return undefined;
  return {
    id,
    title: readText(sent.title) ?? '',
    thumbnailUrl: readText(file?.thumbnailUrl) ?? readText(file?.url),
    publishedAt: readText(sent.publishedAt) ?? readText(sent.createdAt),
    category: readText(sent.category),
  };
}

/** @provisional Only what the trends screen shows of the local feed. */
export async function fetchCorvNewsFeed(params: { country?: string; scope: 'local'; page: number }) {
  const answer = await mainApi.get('corvnews/feed', { params, timeoutMs: TIMEOUT_MS });
  return { items: readList(readRecord(unwrapData(answer)).items, readArticle) };
}
