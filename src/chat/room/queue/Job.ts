import type { MessageBody } from '@/chat/core/chatApi';
import { type ChatMessage, readChatMessage } from '@/chat/core/ChatMessage';
import { readMessageMeta } from '@/chat/core/MessageMeta';
import {
  isRecord,
  readBoolean,
  readId,
  readList,
  readNumber,
  readOneOf,
  readRecord,
  readText,
} from '@/lib/read';

import type { ChatUpload } from './uploadAttachment';

export type Body = Omit<MessageBody, 'clientId' | 'fileThumb'> & { fileThumb?: string };

/** One message on its way. Each finished step is written back, so that a retry neither compresses nor uploads again. */
export interface Job {
  roomId: string;
  /** For telling the member of a failure elsewhere. */
  roomName?: string;
  body: Body;
  upload?: ChatUpload;
  /** Names the files that were sent together: they go out in their order. */
  batch?: string;
  /** When it last went out. */
  postedAt?: number;
  /** When the member's position was taken, if not as it was written. */
  locatedAt?: number;
  /** What the room shows until the saved message takes its place. */
  copy: ChatMessage;
}

function readBody(value: unknown): Body {
  const raw = readRecord(value);
  return {
    content: readText(raw.content) ?? '',
    mediaType: readText(raw.mediaType) ?? 'Text',
    replyToId: readId(raw.replyToId) ?? null,
    mentionIds: readList(raw.mentionIds, readId),
    meta: readMessageMeta(raw.meta),
    file: readText(raw.file),
    fileThumb: readText(raw.fileThumb),
  };
}

function readUpload(value: unknown): ChatUpload | undefined {
  const raw = readRecord(value);
  const path = readText(raw.path);
  if (!path) return undefined;
  return {
    path,
    type: readText(raw.type) ?? '',
    fileName: readText(raw.fileName) ?? '',
    mediaType: readText(raw.mediaType) ?? '',
    thumb: readBoolean(raw.thumb),
    video: readBoolean(raw.video),
    prepared: readBoolean(raw.prepared),
    thumbPath: readText(raw.thumbPath),
  };
}

export function readJob(json: unknown): Job | undefined {
  const raw = readRecord(json);
  const roomId = readId(raw.roomId);
  const copy = readChatMessage(raw.copy);
  if (!roomId || !copy || !isRecord(raw.copy)) return undefined;
  const upload = readUpload(raw.upload);
  return {
    roomId,
    roomName: readText(raw.roomName),
    body: readBody(raw.body),
    upload,
    batch: readText(raw.batch),
    postedAt: readNumber(raw.postedAt),
    locatedAt: readNumber(raw.locatedAt),
    copy: {
      ...copy,
      localStatus: readOneOf(raw.copy.localStatus, ['sending', 'failed']) ?? 'failed',
      localUri: readText(raw.copy.localUri),
      localName: upload?.fileName,
    },
  };
}
