import { createCodedApi } from '@/core/http/createCodedApi';
import { untilGone } from '@/core/http/isGone';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';

import { readImportPreview, type ImportPreview } from './ImportPreview';
import type { SocialPlatform } from './platforms';
import { readSocialImportMe, readSocialLink } from './SocialImportMe';

// The server reads the other network, and for a preview copies its videos, before it answers.
const VERIFY_TIMEOUT_MS = 45_000;
const PREVIEW_TIMEOUT_MS = 240_000;
const PUBLISH_TIMEOUT_MS = 60_000;

const api = createCodedApi({ root: 'social-import/' });

export const SocialImport = {
  me: () => api.get('me', { read: readSocialImportMe }),
  startLink: (platform: SocialPlatform, username: string) =>
    api.post('links', { platform, username }, { read: readSocialLink }),
  /** Looks for the code in the account's bio, or in the post at `url`. */
  verify: (platform: SocialPlatform, url?: string) =>
    api.post(`links/${platform}/verify`, { url }, { read: readSocialLink, timeoutMs: VERIFY_TIMEOUT_MS }),
  remove: (platform: SocialPlatform) =>
    answerOrRepeat(['outside account removal', platform], () => untilGone(api.delete(`links/${platform}`))),
  preview: (url: string, rightsConfirmed = false, signal?: AbortSignal) =>
    api.post(
      'preview',
      { url, rightsConfirmed },
      { read: readImportPreview, timeoutMs: PREVIEW_TIMEOUT_MS, signal },
    ),
  publish: (importId: ImportPreview['importId'], caption: string) =>
    api.post('publish', { importId, caption }, { timeoutMs: PUBLISH_TIMEOUT_MS }),
};
