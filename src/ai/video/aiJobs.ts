import { omitBy } from 'es-toolkit';

import { CodedError } from '@/core/http/CodedError';
import { isRefusal } from '@/core/http/readFailure';
import { createMaker } from '@/core/sending/createMaker';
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

const videos = createMaker({
  kind: 'ai-video',
  list: async () => (await AiVideo.list()).map((job) => ({ ...job, id: job.jobId })),
  create: (order: AiVideoOrder, requestId) => AiVideo.create({ ...order, requestId }),
  makeId: () => `aiv-${timedId()}`,
  isIt: ({ mode }, sent) => mode === sent.mode,
});

/** Orders a video, and answers its job. The same order may be given again: each makes a video of its own. */
export async function orderAiVideo(order: AiVideoOrder): Promise<AiVideoJob> {
  const job = await videos
    .begin()(order)
    .catch((error: unknown) => {
      // Without an answer it may be under way, and the allowance tells.
      if (!isRefusal(error)) notifyAiVideoChanged();
      throw error;
    });
  if (!job.jobId) throw new CodedError('AIV_BAD_INPUT');
  rememberAiRequest(job.jobId, order);
  cacheAiJob({ ...job, mode: order.mode, createdAt: job.createdAt ?? new Date().toISOString() });
  notifyAiVideoChanged();
  return job;
}
