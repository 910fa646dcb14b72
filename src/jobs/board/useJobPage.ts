import { useIsFocused } from '@react-navigation/native';

import { isRefusal } from '@/core/http/readFailure';
import { CorvIn } from '@/jobs/client/CorvIn';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { toast } from '@/ui/toast';

import { jobChanges } from './jobChanges';

/** One job post and what a member does on its page. Applying, closing and reopening share one lock. */
export function useJobPage(jobId: string) {
  const corvin = useCorvInStrings();
  const strings = useJobStrings();
  const job = useLoad(['corvin-job', jobId], () => CorvIn.jobs.get(jobId), jobChanges);
  useOnReturn(useIsFocused(), job.reload);

  const { submit, busy } = useSubmit(
    async (work: () => Promise<unknown>) => {
      await work();
      await job.reload();
    },
    (error) => {
      toast.show(corvinErrorText(corvin, error, strings.errGeneric), toast.LONG);
      // Without an answer it may have been done all the same, which the post then shows.
      if (!isRefusal(error)) void job.reload();
    },
  );

  return {
    job,
    busy,
    setStatus: (status: 'open' | 'closed') =>
      submit(async () => {
        await CorvIn.jobs.setStatus(jobId, status);
        jobChanges.note(jobId, { status });
      }),
    apply: (message: string, onSent: () => void) =>
      submit(async () => {
        await CorvIn.jobs.apply(jobId, message.trim());
        toast.show(strings.applySent);
        onSent();
      }),
  };
}

export type JobPage = ReturnType<typeof useJobPage>;
