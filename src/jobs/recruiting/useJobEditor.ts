import { useState } from 'react';

import { isRefusal } from '@/core/http/readFailure';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInJob, JobForm } from '@/jobs/client/CorvInJob';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { useSubmit } from '@/lib/useSubmit';
import { replace, returnTo } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useMoveOn } from '@/navigation/useMoveOn';
import { toast } from '@/ui/toast';

import { draftOf, isSameJob, type JobDraft, jobFormOf, NEW_JOB, readSalary } from './jobDraft';

/** Without an answer the post may have been made, and must not be made again. */
async function createJob(form: JobForm): Promise<CorvInJob> {
  try {
    return await CorvIn.jobs.create(form);
  } catch (error) {
    const posts = isRefusal(error) ? [] : await CorvIn.jobs.mine().catch(() => []);
    const made = posts.find((post) => isSameJob(post, form));
    if (!made) throw error;
    return made;
  }
}

/** Writes a new post, or changes `job`. The post's page then takes the editor's place. */
export function useJobEditor(job?: CorvInJob) {
  const corvin = useCorvInStrings();
  const strings = useJobStrings();
  const [draft, setDraft] = useState(() => (job ? draftOf(job) : NEW_JOB));
  const [showsProblems, setShowsProblems] = useState(false);
  const moveOn = useMoveOn();
  const hasBadSalary = [draft.salaryMin, draft.salaryMax].some((typed) => readSalary(typed) === undefined);

  const { submit: save, busy } = useSubmit(
    async (status: 'draft' | 'open') => {
      const companyId = draft.company.linked?.id;
      if (!companyId) return toast.show(strings.pickCompany);
      if (!draft.title.trim() || !draft.description.trim()) return toast.show(strings.errGeneric);
      setShowsProblems(hasBadSalary);
      if (hasBadSalary) return undefined;

      const form = jobFormOf(draft, companyId, status);
      const saved = await (job ? CorvIn.jobs.update(job.id, form) : createJob(form));
      toast.show(status === 'draft' ? strings.saveDraft : strings.publish);
      const page = { jobId: saved.id };
      // The editor of an old post was opened from its page. That of a new one would publish it again.
      return moveOn(() => (job ? returnTo(screens.corvinJob, page) : replace(screens.corvinJob, page)));
    },
    (error) => toast.show(corvinErrorText(corvin, error, strings.errGeneric), toast.LONG),
  );

  return {
    draft,
    /** The form stands still while it is being saved. */
    change: (fields: Partial<JobDraft>) => {
      if (!busy) setDraft((now) => ({ ...now, ...fields }));
    },
    salaryError: (typed: string) =>
      showsProblems && readSalary(typed) === undefined ? strings.salaryInvalid : undefined,
    save,
    busy,
  };
}
