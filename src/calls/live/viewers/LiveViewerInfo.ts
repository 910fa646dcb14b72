/*
 * Defines a viewer of a live and builds one from an unknown value.
 */
import { readNumbers, readOneOf, readRecord, readTexts } from '@/lib/read';

export interface LiveViewerInfo {
  id: string;
  username: string;
  /** May be empty. */
  name: string;
  /** May be empty. */
  avatarUrl: string;
  verified: boolean;
  corvantaTeam: boolean;
  corvinBadge?: 'pro' | 'premium';
  isMe: boolean;
  /** The signed-in member follows this viewer. */
  iFollow: boolean;
  followsHost: boolean;
  hostFollows: boolean;
  muted: boolean;
  /** What they have given during this live, in vCVQ. */
  gifts: number;
}

/**
 * The satisfies clause makes a misspelt flag a compile error. A new boolean field has to be added
 * here too, or it is never read.
 */
const FLAGS = [
  'verified',
  'corvantaTeam',
  'isMe',
  'iFollow',
  'followsHost',
  'hostFollows',
  'muted',
] as const satisfies (keyof LiveViewerInfo)[];

/**
 * Gives undefined without a usable id, since lists and cards are keyed by it. Flags go by
 * truthiness: a missing one is false, but the text "false" would count as true.
 */
export function readViewer(value: unknown): LiveViewerInfo | undefined {
  const record = readRecord(value);
  const texts = readTexts(record, ['id', 'username', 'name', 'avatarUrl']);
  const flags = Object.fromEntries(FLAGS.map((name) => [name, Boolean(record[name])]));
  return texts.id
    ? {
        ...texts,
        ...(flags as Record<(typeof FLAGS)[number], boolean>),
        ...readNumbers(record, ['gifts']),
        corvinBadge: readOneOf(record.corvinBadge, ['pro', 'premium'] as const),
      }
    : undefined;
}
