import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { readCodeInMessage } from '@/core/http/readServerText';
import { isRecord, readOneOf, readRecord, readText, unwrapData } from '@/lib/read';
import { readNewest } from '@/lib/readNewest';

const PATH = 'user/me/content-settings';
const POST_VISIBILITIES = ['public', 'followers', 'only_me'] as const;
const STORY_VISIBILITIES = ['public', 'followers', 'close_friends'] as const;

/** The member's defaults for what they publish from now on. */
export interface ContentSettings {
  defaultPostVisibility: (typeof POST_VISIBILITIES)[number];
  defaultPostCommentsEnabled: boolean;
  defaultPostShareEnabled: boolean;
  allowPostDownload: boolean;
  feedAudience: 'all' | 'friends';
  defaultStoryVisibility: (typeof STORY_VISIBILITIES)[number];
  defaultStoryReplyEnabled: boolean;
  defaultStoryReshareEnabled: boolean;
}

function withDefaults(body: unknown): ContentSettings {
  const sent = readRecord(body);
  return {
    defaultPostVisibility: readOneOf(sent.defaultPostVisibility, POST_VISIBILITIES) ?? 'public',
    defaultPostCommentsEnabled: sent.defaultPostCommentsEnabled !== false,
    defaultPostShareEnabled: sent.defaultPostShareEnabled !== false,
    allowPostDownload: sent.allowPostDownload !== false,
    feedAudience: sent.feedAudience === 'friends' ? 'friends' : 'all',
    defaultStoryVisibility: readOneOf(sent.defaultStoryVisibility, STORY_VISIBILITIES) ?? 'public',
    defaultStoryReplyEnabled: sent.defaultStoryReplyEnabled !== false,
    defaultStoryReshareEnabled: sent.defaultStoryReshareEnabled !== false,
  };
}

export const DEFAULT_CONTENT_SETTINGS = withDefaults({});

function readContentSettings(answer: unknown, known?: ContentSettings): ContentSettings {
  const body = unwrapData(answer);
  const settings = isRecord(body) ? readNewest(known, withDefaults)(body) : undefined;
  // Taking an unreadable answer for the public defaults would have the next save write them.
  if (!settings) throw new Error('The content settings are unreadable');
  return settings;
}

/** With those that are `known`, their newest version, to be changed. */
export const getContentSettings = async (known?: ContentSettings) =>
  readContentSettings(await mainApi.get(PATH), known);

/** Answers what the server holds by now, as far as it tells. */
export async function saveContentSettings(
  patch: Partial<ContentSettings>,
): Promise<Partial<ContentSettings>> {
  const answer = await mainApi.put(PATH, patch);
  return answer ? readContentSettings(answer) : patch;
}

/** The server's words, unless they are only a code. */
export function settingsError(error: unknown, fallback: string) {
  const words = readText([readFailure(error).body.message].flat()[0]);
  return (!readCodeInMessage(words) && words) || fallback;
}
