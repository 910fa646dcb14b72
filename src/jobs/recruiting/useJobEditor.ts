import dayjs from 'dayjs';
import { isEqual } from 'es-toolkit';
import { useState } from 'react';

import { answerOr } from '@/core/sending/answerOr';
import { useEdits } from '@/core/sending/useEdits';
import { useMake } from '@/core/sending/useMake';
import { useStrings } from '@/i18n/useStrings';
import { jobChanges } from '@/jobs/board/jobChanges';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInJob, JobStatus } from '@/jobs/client/CorvInJob';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { useSubmit } from '@/lib/useSubmit';
import { replace, returnTo } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { toast } from '@/ui/toast';

import { DEADLINE_FORMAT } from './DeadlineField';
import {
  addSkill,
  draftOf,
  isSalaryReversed,
  type JobDraft,
  jobFormOf,
  NEW_JOB,
  readSalary,
} from './jobDraft';
import { newJobs } from './newJobs';

/** Also that the month has such a day. */
function isDay(typed: string) {
  const text = typed.trim();
  return !text || (/^\d{4}-\d{2}-\d{2}$/.test(text) && dayjs(text).format(DEADLINE_FORMAT) === text);
}

/** Writes a new post, or changes `job`. The post's page then takes the editor's place. */
export function useJobEditor(job?: CorvInJob) {
  const corvin = useCorvInStrings();
  const strings = useJobStrings();
  const what = ['job post', job?.id ?? 'new'];
  const [opened] = useState(() => (job ? draftOf(job) : NEW_JOB));
  // The post is read again after minutes in a pocket, and the editor does not show it.
  const [openedStatus] = useState(job?.status);
  const { form: draft, change, merge, hear } = useEdits(what, opened);
  const make = useMake(
    newJobs,
    what,
    // Without a place the title counts for two: the posts of a company often share their text.
    ({ title, description, locationText }) => [title, description, locationText || title],
    2,
  );
  const { fieldNeeded, cancel } = useStrings();
  const companyId = draft.company.linked?.id;
  const salaryProblem = (typed: string) =>
    readSalary(typed) === undefined ? strings.salaryInvalid : undefined;
  const fields = useFieldProblems({
    company: companyId ? undefined : strings.pickCompany,
    title: draft.title.trim() ? undefined : fieldNeeded,
    description: draft.description.trim() ? undefined : fieldNeeded,
    salaryMin: salaryProblem(draft.salaryMin),
    salaryMax: salaryProblem(draft.salaryMax) ?? (isSalaryReversed(draft) ? strings.salaryOrder : undefined),
    deadline: isDay(draft.deadline) ? undefined : DEADLINE_FORMAT,
  });

  /** Asks before it undoes what another manager has done to the post since the editor was opened. */
  function mayBecome(status: JobStatus, now?: JobStatus) {
    const ask = (title: string, message: string, confirmText: string) =>
      confirmAlert({ title, message, confirmText, cancelText: cancel });
    if (now === openedStatus) return true;
    if (status === 'open' && now === 'closed')
      return ask(strings.closedBadge, strings.closedMeanwhile, strings.reopenJob);
    if (status === 'draft' && now === 'open')
      return ask(strings.saveDraft, strings.publishedMeanwhile, strings.saveDraft);
    return true;
  }

  /** What another manager has changed since the editor was opened stays. */
  async function saveOver(known: CorvInJob, status: JobStatus) {
    const written = { ...draft, ...addSkill(draft) };
    const before = await CorvIn.jobs.get(known.id, known);
    if (!(await mayBecome(status, before.status))) return undefined;
    const newest = draftOf(before);
    const form = merge(written, newest);
    const bodyOf = (post: JobDraft) => jobFormOf(post, post.company.linked?.id ?? '', status);
    const sent = bodyOf(form);
    const saving = answerOr(CorvIn.jobs.update(known.id, sent), async () => {
      const now = await CorvIn.jobs.get(known.id);
      return now.status === status && isEqual(bodyOf(draftOf(now)), sent) ? now : undefined;
    });
    return hear(written, saving);
  }

  const sending = useSubmit(
    async (status: 'draft' | 'open') => {
      if (!fields.check() || !companyId) return false;
      const saved = await (job ? saveOver(job, status) : make(jobFormOf(draft, companyId, status)));
      if (!saved) return false;
      if (job) jobChanges.note(saved.id, saved);
      else jobChanges.add(saved);
      toast.show(status === 'draft' ? strings.saveDraft : strings.publish);
      return { jobId: saved.id };
    },
    {
      what,
      onError: (error) => toast.show(corvinErrorText(corvin, error, strings.errGeneric), toast.LONG),
      // The editor of an old post was opened from its page. That of a new one would publish it again.
      onDone: (page) => (job ? returnTo(screens.corvinJob, page) : replace(screens.corvinJob, page)),
    },
  );

  return {
    draft,
    change,
    fields,
    save: sending.submit,
    sending,
  };
}
