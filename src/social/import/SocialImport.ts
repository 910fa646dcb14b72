import { CodedError, createCodedApi } from '@/core/http/createCodedApi';

import { readImportPreview, type ImportPreview } from './ImportPreview';
import type { SocialPlatform } from './platforms';
import { readSocialImportMe, readSocialLink } from './SocialImportMe';

// The server reads the other network, and for a preview copies its videos, before it answers.
const VERIFY_TIMEOUT_MS = 45_000;
const PREVIEW_TIMEOUT_MS = 240_000;
const PUBLISH_TIMEOUT_MS = 60_000;

const api = createCodedApi('social-import/');

function readable<Answer>(answer: Answer | undefined): Answer {
  if (answer === undefined) throw new CodedError('ERROR');
  return answer;
}

export const SocialImport = {
  me: async () => readSocialImportMe(await api.get('me')),
  startLink: async (platform: SocialPlatform, username: string) =>
    readable(readSocialLink(await api.post('links', { platform, username }))),
  /** Looks for the code in the account's bio, or in the post at `url`. */
  verify: async (platform: SocialPlatform, url?: string) =>
    readable(readSocialLink(await api.post(`links/${platform}/verify`, { url }, VERIFY_TIMEOUT_MS))),
  remove: (platform: SocialPlatform) => api.delete(`links/${platform}`),
  preview: async (url: string, rightsConfirmed = false) =>
    readable(readImportPreview(await api.post('preview', { url, rightsConfirmed }, PREVIEW_TIMEOUT_MS))),
  publish: (importId: ImportPreview['importId'], caption: string) =>
    api.post('publish', { importId, caption }, PUBLISH_TIMEOUT_MS),
};
