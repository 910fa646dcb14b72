import { mapValues } from 'es-toolkit';

import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { apiPath } from '@/lib/apiPath';
import { readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

import { readAddYoursEntry, readStickerResponse, readStickerState } from './StickerState';

const QUICK = { timeoutMs: 10_000 };

const unwrap = (answer: unknown) => readRecord(unwrapData(answer));

/** Whoever answers soon watches the next story, and would not see that a dropped line has lost it. */
async function sendAnswer(path: string, answer: { stickerId: string; option?: number; value?: number }) {
  const sent = await answerOrRepeat([path, answer.stickerId], () => mainApi.post(path, answer, QUICK));
  return readStickerState(unwrap(sent).state);
}

export const votePoll = (storyId: string, stickerId: string, option: number) =>
  sendAnswer(apiPath`story-sticker/${storyId}/vote`, { stickerId, option });

export const answerSlider = (storyId: string, stickerId: string, value: number) =>
  sendAnswer(apiPath`story-sticker/${storyId}/slide`, { stickerId, value });

/** The states of a story's stickers, by sticker id. */
export async function fetchStickerState(storyId: string, signal?: AbortSignal) {
  const answer = await mainApi.get(apiPath`story-sticker/${storyId}/state`, { ...QUICK, signal });
  return mapValues(readRecord(unwrap(answer).stickers), readStickerState);
}

/** Who answered what. For the story's owner only. */
export async function fetchResponses(storyId: string, stickerId: string) {
  const sent = unwrap(
    await mainApi.get(apiPath`story-sticker/${storyId}/responses`, { params: { stickerId } }),
  );
  return { kind: readText(sent.kind) ?? '', items: readList(sent.items, readStickerResponse) };
}

/** A chain, named by the story and the sticker that started it. */
export async function fetchAddYours(storyId: string, stickerId: string) {
  const sent = unwrap(await mainApi.get(apiPath`story-sticker/add-yours/${storyId}/${stickerId}`));
  return {
    prompt: readText(sent.prompt) ?? '',
    count: readNumber(sent.count) ?? 0,
    items: readList(sent.items, readAddYoursEntry),
  };
}

export async function fetchStickerConfig() {
  return unwrap(await mainApi.get('story-sticker/config', QUICK));
}

export interface LinkCheckResult {
  url: string;
  domain: string;
}

/** A refusal's `errorCode` contains "HTTPS", "BLOCKED", "VERIFIED" or "UNAVAILABLE", or the link is not valid. */
export async function checkLink(url: string): Promise<LinkCheckResult> {
  const sent = unwrap(await mainApi.post('story-sticker/link/check', { url }, QUICK));
  const checked = readText(sent.url);
  if (!checked) throw new Error('The link check answered no address');
  return { url: checked, domain: readText(sent.domain) ?? '' };
}

export function errorCode(error: unknown): string {
  const { code, body, message } = readFailure(error);
  const [complaint] = readList(body.errors, readRecord);
  return code ?? readText(complaint?.msg) ?? message;
}
