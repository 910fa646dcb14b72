import { readList, readNumber, readOneOf, readRecord, readText } from '@/lib/read';

const KINDS = ['voice', 'gif', 'image'] as const;

export type CommentFileKind = (typeof KINDS)[number];

/** The photo, GIF or recording of a comment. */
export interface CommentFile {
  /** Older comments have none, and are known by their `mimetype`. */
  kind?: CommentFileKind;
  url: string;
  mimetype?: string;
  filename?: string;
  durationMs?: number;
  /** 40 levels from 0 to 1. */
  waveform?: number[];
  width?: number;
  height?: number;
}

export function readCommentFile(value: unknown): CommentFile | undefined {
  const file = readRecord(value);
  const url = readText(file.url);
  if (!url) return undefined;
  return {
    url,
    kind: readOneOf(file.kind, KINDS),
    mimetype: readText(file.mimetype),
    filename: readText(file.filename),
    durationMs: readNumber(file.durationMs),
    waveform: Array.isArray(file.waveform) ? readList(file.waveform, readNumber) : undefined,
    width: readNumber(file.width),
    height: readNumber(file.height),
  };
}

export function kindOf({ kind, mimetype = '' }: CommentFile): CommentFileKind | undefined {
  if (kind === 'voice' || mimetype.startsWith('audio')) return 'voice';
  if (kind === 'gif' || mimetype === 'image/gif') return 'gif';
  return kind === 'image' || mimetype.startsWith('image/') ? 'image' : undefined;
}

/** The files of a comment that can be shown. */
export const commentFiles = ({ files }: { files: readonly CommentFile[] }) => files.filter(kindOf);

const UNKNOWN_SIDE = 200;
const MAX_WIDTH = 220;
const MAX_PHOTO_HEIGHT = 280;

/** The size at which a photo or a GIF is drawn. */
export function boxOf(file: CommentFile) {
  const ownWidth = file.width || UNKNOWN_SIDE;
  const width = Math.min(MAX_WIDTH, ownWidth);
  const height = (width * (file.height || UNKNOWN_SIDE)) / ownWidth;
  return { width, height: kindOf(file) === 'gif' ? height : Math.min(height, MAX_PHOTO_HEIGHT) };
}
