import { isEqual } from 'es-toolkit';
import { useEffect, useEffectEvent } from 'react';

import { isRefusal } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { ApplicationStatus, JobApplication } from '@/jobs/client/CorvInJob';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useStore } from '@/lib/useStore';
import { useIsWatched } from '@/navigation/useIsWatched';
import { toast } from '@/ui/toast';

import { applicationChanges, joinNotes, noteDrafts } from './applicationChanges';

/** The server has to hear of two quick moves in their order, also when the board is left between them. */
const inOrder = createAccountStore(createQueue);

/** The note that the member last sent, by application. What they type next corrects it, also before it has arrived. */
const ownNotes = createAccountStore<Partial<Record<string, string>>>(() => ({}));

/** The draft that was last given to a save, by application. */
const lastDrafts = createAccountStore<Partial<Record<string, string>>>(() => ({}));

async function fetchApplicants(jobId: string) {
  const hear = applicationChanges.ask();
  const applicants = await CorvIn.jobs.applicants(jobId);
  hear(applicants);
  return applicants;
}

/** The applications to a post. What a manager does to one shows at once, and goes back if the server says no. */
export function useApplicants(jobId: string) {
  const corvin = useCorvInStrings();
  const { errGeneric } = useJobStrings();
  const isWatched = useIsWatched();
  const applicants = useLoad(['applicants', jobId], () => fetchApplicants(jobId));
  useOnReturn(isWatched, applicants.reload);
  const changed = useStore(applicationChanges.records);

  const fetchApplication = async (id: string) =>
    (await CorvIn.jobs.applicants(jobId)).find((application) => application.id === id);

  function change(id: string, fields: Partial<JobApplication>, send: () => Promise<unknown>) {
    async function findDone() {
      const sent = await fetchApplication(id);
      const now = sent && { ...sent, notes: sent.notes ?? '' };
      return isEqual({ ...now, ...fields }, now) ? now : undefined;
    }
    return applicationChanges
      .attempt(id, fields, () => inOrder.get()(() => answerOr(send(), findDone)))
      .catch((error: unknown) => {
        toast.show(corvinErrorText(corvin, error, errGeneric), toast.LONG);
        // Without an answer it may have been done all the same.
        if (!isRefusal(error)) void applicants.reload();
        return false;
      });
  }

  function move({ id, status: current }: JobApplication, status: ApplicationStatus) {
    if (status === current) return;
    void change(id, { status }, () => CorvIn.jobs.setApplicationStatus(jobId, id, status));
  }

  async function saveNote(application: JobApplication) {
    const { id } = application;
    const draft = noteDrafts.get()[id];
    if (!draft) return;
    const typed = draft.typed.trim();
    let notes = typed;
    lastDrafts.update((all) => ({ ...all, [id]: typed }));
    const send = async () => {
      const { notes: now = '' } = (await fetchApplication(id)) ?? {};
      notes = now === ownNotes.get()[id] ? typed : joinNotes({ ...draft, typed }, now);
      ownNotes.update((all) => ({ ...all, [id]: typed }));
      await CorvIn.jobs.setApplicationNote(jobId, id, notes);
    };
    const isSaved =
      typed === (applicationChanges.latest(application).notes ?? '') ||
      (await change(id, { notes: typed }, send)) !== false;
    if (isSaved && notes !== typed) applicationChanges.note(id, { notes });
    noteDrafts.update(({ [id]: now, ...others }) => {
      // A note that was corrected since does not come back.
      if (!isSaved) return now || lastDrafts.get()[id] === typed ? { ...others, [id]: now ?? draft } : others;
      // What was typed meanwhile waits for the next time. A draft that is kept would stand over what another manager writes later.
      return now && now.typed !== draft.typed ? { ...others, [id]: { ...now, opened: typed } } : others;
    });
  }

  const saveNotes = useEffectEvent(() => {
    for (const application of applicants.data ?? []) void saveNote(application);
  });
  useEffect(() => (isWatched ? () => saveNotes() : undefined), [isWatched]);

  return {
    applicants: {
      ...applicants,
      data: applicants.data?.map((sent) => ({ ...sent, ...changed[sent.id]?.fields })),
    },
    move,
    saveNote,
  };
}

export type Applicants = ReturnType<typeof useApplicants>;
