import { useEffect, useState } from 'react';

import { useAskUntilDone } from '@/ai/kit/useAskUntilDone';
import { cacheAiJob, isAiJobDone, useAiJob } from '@/ai/video/aiJobs';
import { AiVideo, type AiVideoJob } from '@/ai/video/AiVideo';
import { onAiVideoChanged } from '@/ai/video/aiVideoMe';
import { isVerdict } from '@/core/http/readFailure';

export const POLL_PAUSE_MS = 5000;

/** A video that is done still runs for those who want to see it, until its address is there. */
const untilSeen = (job: AiVideoJob): AiVideoJob =>
  job.status === 'done' && !job.videoUrl ? { ...job, status: 'running' } : job;

/** A job as it moves on. It shows at once when it is known from another screen. */
export function useFollowedJob(jobId: string) {
  const known = useAiJob(jobId);
  const job = known && untilSeen(known);
  const [error, setError] = useState<unknown>();
  const [round, setRound] = useState(0);
  const reload = () => {
    setError(undefined);
    setRound((now) => now + 1);
  };

  useEffect(() => onAiVideoChanged(() => setRound((now) => now + 1)), []);

  useAskUntilDone(
    async (signal) => {
      if (job && isAiJobDone(job)) return false;
      try {
        const fresh = await AiVideo.job(jobId, signal);
        if (signal.aborted) return false;
        cacheAiJob({ ...fresh, jobId });
        setError(undefined);
        return !isAiJobDone(untilSeen(fresh));
      } catch (failure) {
        if (signal.aborted) return false;
        setError(failure);
        return !isVerdict(failure);
      }
    },
    POLL_PAUSE_MS,
    round,
  );

  return { job, error, reload };
}
