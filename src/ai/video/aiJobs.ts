import { omitBy } from 'es-toolkit';

import { CodedError } from '@/core/http/CodedError';
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import { createAccountStore } from '@/lib/createAccountStore';
import { timedId } from '@/lib/phoneIds';
import { useStore } from '@/lib/useStore';

import { AiVideo, type AiVideoJob, type AiVideoRequest } from './AiVideo';
import { notifyAiVideoChanged } from './aiVideoMe';

export type AiVideoOrder = Omit<AiVideoRequest, 'requestId'>;

const jobs = createAccountStore<ReadonlyMap<string, AiVideoJob>>(() => new Map());
const orders = createAccountStore<ReadonlyMap<string, AiVideoOrder>>(() => new Map());

/** Keeps what is known of a job. A field that this record lacks stays as it was. */
export function cacheAiJob(job: AiVideoJob) {
  if (!job.jobId) return;
  const told = omitBy(job, (value) => value === undefined);
  jobs.update((all) => new Map(all).set(job.jobId, { ...job, ...all.get(job.jobId), ...told }));
}

export const useAiJob = (jobId: string) => useStore(jobs).get(jobId);

export const isAiJobDone = ({ status }: AiVideoJob) => status === 'done' || status === 'failed';

function rememberAiRequest(jobId: string, order: AiVideoOrder) {
  orders.update((all) => new Map(all).set(jobId, order));
}

/** What a job of this run of the app was made from. */
export const useRequestOfJob = (jobId: string) => useStore(orders).get(jobId);

interface VideoBody {
  /** Tells it from another one. Its files may not be on the server yet. */
  order: AiVideoOrder;
  /** Puts them there, and answers the order with their addresses. */
  upload?: () => Promise<AiVideoOrder>;
}

export const videos = createMaker({
  kind: 'ai-video',
  list: async () => (await AiVideo.list()).map((job) => ({ ...job, id: job.jobId })),
  prepare: async ({ order, upload }: VideoBody) => (await upload?.()) ?? order,
  async create(_body, requestId, order) {
    const job = await AiVideo.create({ ...order, requestId });
    // It may be under way all the same, so it is looked for.
    if (!job.jobId) throw new CodedError('AIV_BAD_INPUT', { kind: 'other' });
    rememberAiRequest(job.jobId, order);
    return { ...job, id: job.jobId };
  },
  makeId: () => `aiv-${timedId()}`,
  isIt: (job, { order }) => mayHold(job, { mode: order.mode }),
  madeAt: ({ createdAt }) => createdAt,
});

/** Orders a video, and answers its job. Without the `make` of a form, the same order makes another video. */
export async function orderAiVideo(body: VideoBody, make = videos.begin()): Promise<AiVideoJob> {
  const job = await make(body).catch((error: unknown) => {
    // Without an answer it may be under way, and a refusal may come of those that another phone has ordered.
    notifyAiVideoChanged();
    throw error;
  });
  cacheAiJob({ ...job, mode: body.order.mode, createdAt: job.createdAt ?? new Date().toISOString() });
  notifyAiVideoChanged();
  return job;
}
