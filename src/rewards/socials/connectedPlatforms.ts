/*
 * Reads and changes the member's linked social accounts through the main API, and shares posts to
 * them. The list comes either as an array of rows or as an older record with flat members, and
 * both are turned into `ConnectedPlatform` rows. The newer address is asked first, the older one
 * only when the first has no usable list. A caller must be ready for null, which means that
 * neither address exists.
 */
import { mainApi } from '@/core/http/apiClient';
import { untilGone } from '@/core/http/isGone';
import { readFailure } from '@/core/http/readFailure';
import { apiPath } from '@/lib/apiPath';
import { firstText, isRecord, readList, readRecord, readText, unwrapData } from '@/lib/read';

const NOT_FOUND = 404;

/** In the order of the rows. `posts` says whether the app can post there by itself. */
const PLATFORMS = [
  { platform: 'instagram', label: 'Instagram', mark: 'IG', posts: false },
  { platform: 'x', label: 'X (Twitter)', mark: 'X', posts: true },
  { platform: 'facebook', label: 'Facebook', mark: 'FB', posts: true },
  { platform: 'tiktok', label: 'TikTok', mark: 'TT', posts: false },
  { platform: 'telegram', label: 'Telegram', mark: 'TG', posts: true },
  { platform: 'youtube', label: 'YouTube', mark: 'YT', posts: false },
  { platform: 'whatsapp', label: 'WhatsApp', mark: 'WA', posts: false },
] as const;

export interface ConnectedPlatform {
  /**
   * Plain text and not a fixed set, since the newer list may name platforms that are missing from
   * `PLATFORMS`.
   */
  platform: string;
  connected: boolean;
  handle: string | null;
  expiresAt: string | null;
  /**
   * Depends on the source: the newer list states it, the older one makes it equal to `connected`,
   * and the empty list takes it from `posts`.
   */
  canPostProgrammatically: boolean;
  /** Whether the service can link it; the older list does not say. */
  configured?: boolean;
}

const detailsOf = (platform: string) => PLATFORMS.find((row) => row.platform === platform);

/** An unknown platform is named as it came. */
export const platformLabel = (platform: string): string => detailsOf(platform)?.label ?? platform;
/**
 * An unknown platform gets an empty mark, while its label falls back to the name.
 */
export const platformMark = (platform: string): string => detailsOf(platform)?.mark ?? '';

/** @public For callers that must not act on a platform they don't know. */
export const isKnownSocialPlatform = (platform: string) => detailsOf(platform) !== undefined;

/**
 * Rows to show without any answer from the server. `configured` is left out, so that the reader
 * can tell "unknown" from "no".
 */
export const emptyConnectedPlatforms = (): ConnectedPlatform[] =>
  PLATFORMS.map(({ platform, posts }) => ({
    platform,
    connected: false,
    handle: null,
    expiresAt: null,
    canPostProgrammatically: posts,
  }));

function readPlatform(value: unknown): ConnectedPlatform | undefined {
  const row = readRecord(value);
  const platform = readText(row.platform);
  // Without a name the row could be neither labelled nor acted on.
  if (!platform) return undefined;
  // Only a real `true` counts for the three flags; 1 or "true" is read as false.
  return {
    platform,
    connected: row.connected === true,
    handle: readText(row.handle) ?? null,
    expiresAt: readText(row.expiresAt) ?? null,
    canPostProgrammatically: row.canPostProgrammatically === true,
    configured: row.configured === true,
  };
}

/** The older record has members such as "telegram" and "telegram_handle", and knows X by two names. */
export function adaptConnectedPlatforms(value: unknown): ConnectedPlatform[] {
  // The older address may also answer with rows, which are then read like the newer list.
  if (Array.isArray(value)) return readList(value, readPlatform);
  const record = readRecord(value);
  return PLATFORMS.map(({ platform }) => {
    const names = platform === 'x' ? ['x', 'twitter'] : [platform];
    const member = (suffix: string) =>
      names.map((name) => record[name + suffix]).find((found) => found !== undefined && found !== null);
    // The empty suffix reads the member itself, such as "telegram". Unlike in the newer list, any
    // truthy value counts.
    const connected = Boolean(member(''));
    return {
      platform,
      connected,
      handle: readText(member('_handle')) ?? null,
      expiresAt: readText(member('_expires_at')) ?? null,
      canPostProgrammatically: connected,
    };
  });
}

async function getOlderPlatforms(): Promise<ConnectedPlatform[] | null> {
  try {
    return adaptConnectedPlatforms(unwrapData(await mainApi.get('user/me/social-platforms')));
  } catch (error) {
    // Only a real 404 gives null. A failure without a status is thrown, so being offline does not
    // look like a missing list.
    if (readFailure(error).status === NOT_FOUND) return null;
    throw error;
  }
}

/** Null when the server keeps no such list. */
export async function getConnectedPlatforms(): Promise<ConnectedPlatform[] | null> {
  try {
    const answer = unwrapData(await mainApi.get('social/platforms'));
    // An empty array is a full answer and is returned as it is. Anything but an array leaves the
    // `try` without an error and leads to the older list.
    if (Array.isArray(answer)) return readList(answer, readPlatform);
  } catch (error) {
    // A failure without a status is treated like a 404 here, so the older list gets its try; if
    // that fails in the same way, its error reaches the caller.
    const { status = NOT_FOUND } = readFailure(error);
    if (status !== NOT_FOUND) throw error;
  }
  return getOlderPlatforms();
}

/** Answers the address at which the member grants access. */
export async function connectPlatform(platform: string): Promise<{ authUrl: string }> {
  const answer = unwrapData(await mainApi.post('social/connect-platform', { platform }));
  const { authUrl, auth_url: olderUrl, url } = readRecord(answer);
  // The address may come under three names, and the first that holds text wins.
  const address = firstText(authUrl, olderUrl, url);
  // Without an address there is no page to open, so the caller gets an error instead of an empty
  // link.
  if (!address) {
    const body = JSON.stringify(answer);
    throw new Error(`connect-platform(${platform}): response had no authUrl — ${body}`);
  }
  return { authUrl: address };
}

/**
 * Gives back no new list, so a caller that shows the rows has to update them itself.
 */
export async function disconnectPlatform(platform: string): Promise<void> {
  await untilGone(mainApi.delete(apiPath`social/connect-platform/${platform}`));
}

/**
 * `reason` is an empty string when the server gave none.
 */
export interface CrossShareResult {
  succeeded: string[];
  failed: { platform: string; reason: string }[];
}

/**
 * A boolean `success` outweighs `status`: { success: false, status: 'success' } has failed. For
 * the reason, `reason` goes before `message`.
 */
const readShare = (value: unknown) => {
  const { platform, success, status, reason, message } = readRecord(value);
  return {
    platform: readText(platform) ?? '',
    reason: firstText(reason, message) ?? '',
    succeeded: typeof success === 'boolean' ? success : status === 'success',
  };
};

/** @public For sharing a post to the connected accounts. */
export async function crossSharePost(postId: string, platforms: string[]): Promise<CrossShareResult> {
  const answer = unwrapData(await mainApi.post('social/cross-share', { postId, platforms }));
  // No details and no error: every platform that was asked for counts as shared. The same holds
  // further down for a record with none of the known lists.
  if (!isRecord(answer)) return { succeeded: platforms, failed: [] };
  if (Array.isArray(answer.results)) {
    const results = readList(answer.results, readShare);
    return {
      succeeded: results.filter(({ succeeded }) => succeeded).map(({ platform }) => platform),
      failed: results
        .filter(({ succeeded }) => !succeeded)
        .map(({ platform, reason }) => ({ platform, reason })),
    };
  }
  // One of the two lists is enough. With only `failed`, the requested platforms are not filled in
  // as succeeded.
  if (!Array.isArray(answer.succeeded) && !Array.isArray(answer.failed))
    return { succeeded: platforms, failed: [] };
  // Being in `failed` decides here, so the verdict that `readShare` works out is dropped.
  return {
    succeeded: readList(answer.succeeded, readText),
    failed: readList(answer.failed, readShare).map(({ platform, reason }) => ({ platform, reason })),
  };
}
