/*
 * Reads and writes the privacy settings that live on the server, turning each answer into a plain
 * boolean. When an answer to a save leaves the value out, the value sent is returned.
 */
import { mainApi } from '@/core/http/apiClient';
import { readBoolean, readRecord, unwrapData } from '@/lib/read';

const PERSONALIZATION = 'user/me/personalization';

/**
 * Only false counts as off. An answer without the field gives false after sending false, but true
 * on a load, where sent keeps its default.
 */
const readPersonalized = (answer: unknown, sent = true) =>
  (readRecord(unwrapData(answer)).personalizedSuggestions ?? sent) !== false;

/** Answers whether the account is now private. */
export async function setAccountPrivate(isPrivate: boolean): Promise<boolean> {
  const answer = await mainApi.put('user/me/privacy', { isPrivate });
  return readBoolean(readRecord(unwrapData(answer)).isPrivate) ?? isPrivate;
}

export const getPersonalizedSuggestions = async () => readPersonalized(await mainApi.get(PERSONALIZATION));

export const setPersonalizedSuggestions = async (personalizedSuggestions: boolean) =>
  readPersonalized(await mainApi.put(PERSONALIZATION, { personalizedSuggestions }), personalizedSuggestions);
