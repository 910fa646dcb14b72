import { noop } from 'es-toolkit';
import { useState } from 'react';

import { useAskUntilDone } from '@/ai/kit/useAskUntilDone';
import { cacheAiJob, isAiJobDone, videos } from '@/ai/video/aiJobs';
import { AiVideo, type AiVideoJob } from '@/ai/video/AiVideo';
import { isGone, untilGone } from '@/core/http/isGone';
import { isVerdict } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { createAccountStore } from '@/lib/createAccountStore';
import { createLatest } from '@/lib/createLatest';
import { useStore } from '@/lib/useStore';

import { POLL_PAUSE_MS } from './useFollowedJob';

/** Also from a list that has been left meanwhile. */
const removed = createAccountStore<readonly string[]>(() => []);

/** The service answers the newest, as many as asked for. */
const STEP = 20;

/** The member's videos. They are read again while one of them is still being made. */
export function useAiVideos() {
  const [latest] = useState(createLatest);
  const [jobs, setJobs] = useState<AiVideoJob[]>();
  const [error, setError] = useState<unknown>();
  const [refreshing, setRefreshing] = useState(false);
  const [limit, setLimit] = useState(STEP);
  const gone = useStore(removed);

  /** Answers whether there is something to wait for. */
  async function load(): Promise<boolean> {
    const signal = latest.begin();
    try {
      const list = await AiVideo.list(limit, signal);
      if (signal.aborted) return true;
      list.forEach(cacheAiJob);
      // Once the member has found the video of a lost answer, the next one is new.
      void videos.noteSeen(list.map(({ jobId }) => jobId));
      setJobs(list);
      setError(undefined);
      return list.some((job) => !isAiJobDone(job));
    } catch (failure) {
      if (signal.aborted) return true;
      setError(failure);
      // The member reads of the failure until an answer comes.
      return !isVerdict(failure);
    }
  }

  const reload = useAskUntilDone(load, POLL_PAUSE_MS, limit);

  return {
    /** Missing until the first answer. */
    jobs: jobs?.filter(({ jobId }) => !gone.includes(jobId)),
    error,
    /** Asks for older ones too, once all that were asked for are there. */
    loadMore: () => setLimit((now) => (jobs && jobs.length >= now ? now + STEP : now)),
    refreshing,
    async refresh() {
      setRefreshing(true);
      await reload();
      setRefreshing(false);
    },
    async remove(jobId: string) {
      await answerOr(untilGone(AiVideo.remove(jobId)), () =>
        AiVideo.job(jobId).then(noop, (failure: unknown) => isGone(failure) || undefined),
      );
      removed.update((now) => [...now, jobId]);
    },
  };
}
