import { serverNow } from '@/core/http/serverClock';
import { readId, readNumber, readRecord, readText } from '@/lib/read';

/** A live location that somebody shares. Times are in milliseconds. */
export interface LiveShare {
  /** The chat message that announces it, which is also its key. */
  messageId: string;
  conversationId: string;
  userId: string;
  username?: string;
  avatarUrl?: string;
  hasEnded: boolean;
  expiresAt: number;
  /** Missing until the first report. */
  lat?: number;
  lng?: number;
  accuracyM?: number;
  /** When the member was there. */
  at?: number;
}

function readTime(value: unknown): number | undefined {
  const time = Date.parse(readText(value) ?? '');
  return Number.isNaN(time) ? readNumber(value) : time;
}

export function readLiveShare(value: unknown): LiveShare | undefined {
  const sent = readRecord(value);
  const messageId = readId(sent.messageId);
  if (!messageId) return undefined;
  return {
    messageId,
    conversationId: readId(sent.conversationId) ?? '',
    userId: readId(sent.userId) ?? '',
    username: readText(sent.username),
    avatarUrl: readText(sent.avatarUrl),
    hasEnded: sent.status === 'ended' || Boolean(sent.endedAt),
    expiresAt: readTime(sent.expiresAt) ?? 0,
    lat: readNumber(sent.lat),
    lng: readNumber(sent.lng),
    accuracyM: readNumber(sent.accuracyM),
    at: readTime(sent.at),
  };
}

export const isLive = ({ hasEnded, expiresAt }: LiveShare, now = serverNow()) => !hasEnded && expiresAt > now;
