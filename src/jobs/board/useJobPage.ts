import { isEqual, noop, pick } from 'es-toolkit';

import { answerOr } from '@/core/sending/answerOr';
import { sendOnce } from '@/core/sending/sendOnce';
import { fill } from '@/i18n/fill';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInJob } from '@/jobs/client/CorvInJob';
import { type CorvInProfile, isSameCv } from '@/jobs/client/CorvInProfile';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { type Load, useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { useIsWatched } from '@/navigation/useIsWatched';
import { toast } from '@/ui/toast';

import { jobChanges } from './jobChanges';

/** What a member applies for. */
const TERMS = ['title', 'salary', 'employmentType', 'workMode', 'locationText'] as const;

interface JobAction {
  /** Answers false to send nothing. */
  confirm?: () => Promise<boolean>;
  send: () => Promise<unknown>;
  onDone: () => void;
}

interface Applying {
  /** With the CV that they were told of. */
  profile: Load<CorvInProfile>;
  /** Nothing was sent, because the post has changed. */
  onChanged: (job: CorvInJob) => void;
  onSent: () => void;
}

/** One job post and what a member does on its page. Applying, closing and reopening share one lock. */
export function useJobPage(jobId: string) {
  const corvin = useCorvInStrings();
  const strings = useJobStrings();
  const job = useLoad(['corvin-job', jobId], () => CorvIn.jobs.get(jobId), jobChanges);
  useOnReturn(useIsWatched(), job.reload);

  const sending = useSubmit(
    async ({ confirm, send, onDone }: JobAction) => {
      if (confirm && !(await confirm())) return false;
      await send();
      onDone();
      await job.reload();
      return true;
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

  /** Looks whether it was done, for when no answer came. */
  const findWhere = (isDone: (job: CorvInJob) => boolean) => async () =>
    isDone(await CorvIn.jobs.get(jobId)) || undefined;

  /** The pay may have been cut while they were writing, and nothing takes an application back. */
  async function isAsRead(read: CorvInJob, onChanged: Applying['onChanged']) {
    const now = await CorvIn.jobs.get(jobId, read).catch(noop);
    if (!now || isEqual(pick(now, TERMS), pick(read, TERMS))) return true;
    job.update(() => now);
    onChanged(now);
    toast.show(strings.jobChanged, toast.LONG);
    return false;
  }

  /** Another phone may have changed the CV or taken it off, and the service takes what is there without a word. */
  async function hasCvAsRead({ data, update }: Applying['profile']) {
    const now = data && (await CorvIn.me(data).catch(noop));
    if (!now || isSameCv(now.cvFile, data.cvFile)) return true;
    update(() => now);
    const { cvApplyAttached, cvApplyNone } = corvin;
    toast.show(now.cvFile ? fill(cvApplyAttached, { name: now.cvFile.name }) : cvApplyNone, toast.LONG);
    return false;
  }

  return {
    job,
    sending,
    setStatus: (status: 'open' | 'closed') =>
      sending.submit({
        send: () =>
          answerOr(
            CorvIn.jobs.setStatus(jobId, status),
            findWhere((now) => now.status === status),
          ),
        onDone: () => jobChanges.note(jobId, { status }),
      }),
    /** `read` is the post as it stood when the member began to apply. */
    apply: (read: CorvInJob, message: string, { profile, onChanged, onSent }: Applying) =>
      sending.submit({
        confirm: async () => (await isAsRead(read, onChanged)) && hasCvAsRead(profile),
        send: () =>
          sendOnce(
            ['application', jobId],
            [message.trim(), profile.data?.cvFile],
            () => CorvIn.jobs.apply(jobId, message.trim()),
            findWhere(({ myApplication }) => myApplication !== null),
          ),
        onDone() {
          toast.show(strings.applySent);
          // Whoever still read "Apply" on a slow line would write another.
          jobChanges.note(jobId, { myApplication: { id: jobId, status: 'submitted', cvFile: null } });
          onSent();
        },
      }),
  };
}

export type JobPage = ReturnType<typeof useJobPage>;
