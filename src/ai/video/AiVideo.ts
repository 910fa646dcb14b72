import { createCodedApi } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import {
  isRecord,
  readBoolean,
  readId,
  readList,
  readNumbers,
  readOneOf,
  readRecord,
  readText,
} from '@/lib/read';

const MODES = ['animate', 'edit', 'text', 'product', 'montage'] as const;

export type AiVideoMode = (typeof MODES)[number];
export type AiVideoAspect = '9:16' | '1:1' | '16:9';

/** One video that the server makes by itself. */
export interface AiVideoJob {
  /** Empty when the answer had none, which callers take for a failure. */
  jobId: string;
  status: 'queued' | 'running' | 'done' | 'failed';
  mode?: AiVideoMode;
  createdAt?: string;
  thumbUrl?: string;
  videoUrl?: string;
}

/** A field that does not apply is left out. */
export interface AiVideoRequest {
  mode: AiVideoMode;
  aspect: AiVideoAspect;
  durationSec: number;
  /** New for every call. */
  requestId: string;
  prompt?: string;
  /** The photo to animate, or the photos and clips of a montage. */
  imageUrls?: string[];
  videoUrl?: string;
  productId?: string | number;
  musicTrackId?: number;
  musicStartSec?: number;
  voiceText?: string;
  voiceLang?: string;
  voiceGender?: 'female' | 'male';
}

const STATUSES = ['queued', 'running', 'done', 'failed'] as const;

export function readAiVideoJob(value: unknown): AiVideoJob {
  const { jobId, id, status, mode, createdAt, thumbUrl, videoUrl } = readRecord(value);
  return {
    mode: readOneOf(mode, MODES),
    createdAt: readText(createdAt),
    thumbUrl: readText(thumbUrl),
    videoUrl: readText(videoUrl),
    jobId: readId(jobId) ?? readId(id) ?? '',
    status: readOneOf(status, STATUSES) ?? 'queued',
  };
}

/** What the member may do with the service, and how much of today's allowance is used. */
export type AiVideoMe = NonNullable<ReturnType<typeof readAiVideoMe>>;

function readAiVideoMe(value: unknown) {
  const { enabled: sent, configured, eligible } = readRecord(value);
  const enabled = readBoolean(sent);
  // An answer that does not tell must not switch the service off.
  if (enabled === undefined) return undefined;
  return {
    enabled,
    configured: readBoolean(configured) ?? false,
    eligible: readBoolean(eligible) ?? false,
    ...readNumbers(value, ['usedToday', 'dailyLimit']),
  };
}

const api = createCodedApi({ root: 'ai-video/' });

export const AiVideo = {
  me: () => api.get('me', { read: readAiVideoMe }),
  create: (request: AiVideoRequest) => api.post('jobs', request, { read: readAiVideoJob }),
  job: (jobId: string, signal?: AbortSignal) =>
    api.get(apiPath`jobs/${jobId}`, { signal, read: readAiVideoJob }),
  list: (limit = 20, signal?: AbortSignal) =>
    api.get('jobs', {
      params: { limit },
      signal,
      read: (data) => readList(isRecord(data) ? data.items : data, readAiVideoJob),
    }),
  remove: (jobId: string) => api.delete(apiPath`jobs/${jobId}`),
};
