import { omitBy } from 'es-toolkit';

import { answerOrFind, isMadeSince } from '@/core/http/answerOrFind';
import { CodedError } from '@/core/http/CodedError';
import { isRefusal } from '@/core/http/readFailure';
import { serverNow } from '@/core/http/serverClock';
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

/** One that this phone has not seen yet. */
async function findOrdered({ mode }: AiVideoOrder, sentAt: number) {
  const known = jobs.get();
  return (await AiVideo.list()).find(
    (job) => job.mode === mode && !known.has(job.jobId) && isMadeSince(sentAt, job.createdAt),
  );
}

/** Orders a video, and answers its job. The same order may be given again: each makes a video of its own. */
export async function orderAiVideo(order: AiVideoOrder): Promise<AiVideoJob> {
  const sentAt = serverNow();
  const sending = AiVideo.create({ ...order, requestId: `aiv-${timedId()}` });
  const job = await answerOrFind(sending, () => findOrdered(order, sentAt)).catch((error: unknown) => {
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
