import { CorvIn } from '@/jobs/client/CorvIn';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { useIsWatched } from '@/navigation/useIsWatched';
import { toast } from '@/ui/toast';

import { jobChanges } from './jobChanges';

/** One job post and what a member does on its page. Applying, closing and reopening share one lock. */
export function useJobPage(jobId: string) {
  const corvin = useCorvInStrings();
  const strings = useJobStrings();
  const job = useLoad(['corvin-job', jobId], () => CorvIn.jobs.get(jobId), jobChanges);
  useOnReturn(useIsWatched(), job.reload);

  const sending = useSubmit(
    async (work: () => Promise<unknown>) => {
      await work();
      await job.reload();
    },
    {
      what: ['application', jobId],
      onError(error) {
        toast.show(corvinErrorText(corvin, error, strings.errGeneric), toast.LONG);
        // It may have been done all the same, now or earlier, which the post then shows.
        void job.reload();
      },
    },
  );

  return {
    job,
    sending,
    setStatus: (status: 'open' | 'closed') =>
      sending.submit(async () => {
        await CorvIn.jobs.setStatus(jobId, status);
        jobChanges.note(jobId, { status });
      }),
    apply: (message: string, onSent: () => void) =>
      sending.submit(async () => {
        await CorvIn.jobs.apply(jobId, message.trim());
        toast.show(strings.applySent);
        onSent();
      }),
  };
}

export type JobPage = ReturnType<typeof useJobPage>;
