import { UserNotificationSetting } from '@/core/api/UserNotificationSetting';
import { isVerdict } from '@/core/http/readFailure';
import { isRecord, readRecord } from '@/lib/read';

const KINDS = [
  'postCreate',
  'postComment',
  'postLike',
  'commentReply',
  'postTag',
  'storyTag',
  'postShare',
  'likeComment',
  'follower',
  'postLikeShareCreated',
] as const;

export type NotificationKind = (typeof KINDS)[number];

/** A kind that is missing counts as wanted. */
export type NotificationPrefs = Partial<Record<NotificationKind, boolean>>;

const forEachKind = (valueOf: (kind: NotificationKind) => boolean): NotificationPrefs =>
  Object.fromEntries(KINDS.map((kind) => [kind, valueOf(kind)]));

export const isWanted = (prefs: NotificationPrefs, kind: NotificationKind) => prefs[kind] !== false;

export const isMuted = (prefs: NotificationPrefs) => KINDS.every((kind) => !isWanted(prefs, kind));

export function muteToggled(prefs: NotificationPrefs): NotificationPrefs {
  const wanted = isMuted(prefs);
  return forEachKind(() => wanted);
}

/** Mentions in posts and in stories share one row. */
export function kindToggled(prefs: NotificationPrefs, kind: NotificationKind): NotificationPrefs {
  const wanted = !isWanted(prefs, kind);
  return kind === 'postTag' ? { postTag: wanted, storyTag: wanted } : { [kind]: wanted };
}

function readPrefs(answer: unknown): NotificationPrefs | undefined {
  const body = readRecord(answer);
  const setting = readRecord(body.data).setting ?? body.setting;
  return isRecord(setting) ? forEachKind((kind) => setting[kind] !== false) : undefined;
}

export const askNotificationPrefs = async () =>
  readPrefs(await UserNotificationSetting.getNotificationSetting());

/** A record that the server does not have counts as empty, so that the member can still choose. */
export const loadNotificationPrefs = async (): Promise<NotificationPrefs> => {
  try {
    return (await askNotificationPrefs()) ?? {};
  } catch (error) {
    if (isVerdict(error)) return {};
    throw error;
  }
};

/** Answers the saved record, when the server sends one. */
export async function saveNotificationPrefs(patch: NotificationPrefs) {
  const answer = await UserNotificationSetting.updateNotificationSetting(patch);
  const saved = readPrefs(answer);
  if (!saved && readRecord(answer).error) throw new Error('The notification preferences were refused');
  return saved;
}
