import { useEffect, useState } from 'react';

import { usePolling } from '@/ai/kit/usePolling';
import { cacheAiJob, isAiJobDone, useAiJob } from '@/ai/video/aiJobs';
import { AiVideo } from '@/ai/video/AiVideo';
import { onAiVideoChanged } from '@/ai/video/aiVideoMe';
import { isRefusal } from '@/core/http/readFailure';

export const POLL_PAUSE_MS = 5000;

/** A job as it moves on. It shows at once when it is known from another screen. */
export function useFollowedJob(jobId: string) {
  const job = useAiJob(jobId);
  const [hasFailed, setHasFailed] = useState(false);
  const [round, setRound] = useState(0);
  const reload = () => {
    setHasFailed(false);
    setRound((now) => now + 1);
  };

  useEffect(() => onAiVideoChanged(() => setRound((now) => now + 1)), []);

  usePolling(
    async (signal) => {
      if (job && isAiJobDone(job) && (job.videoUrl || job.status === 'failed')) return false;
      try {
        const fresh = await AiVideo.job(jobId, signal);
        if (signal.aborted) return false;
        cacheAiJob({ ...fresh, jobId });
        setHasFailed(false);
        return !isAiJobDone(fresh);
      } catch (error) {
        if (signal.aborted) return false;
        setHasFailed(true);
        return !isRefusal(error);
      }
    },
    POLL_PAUSE_MS,
    round,
  );

  return { job, hasFailed, reload };
}
