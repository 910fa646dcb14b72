import { useEffect, useEffectEvent } from 'react';

import { isRefusal } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { isAsSeen } from '@/core/sending/isAsSeen';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { ApplicationStatus, JobApplication } from '@/jobs/client/CorvInJob';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { jobEnumLabel, useJobStrings } from '@/jobs/kit/useJobStrings';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { useLoad, withFields } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useStore } from '@/lib/useStore';
import { useIsWatched } from '@/navigation/useIsWatched';
import { toast } from '@/ui/toast';

import { applicationChanges, joinNotes, noteDrafts } from './applicationChanges';

/** The server has to hear of two quick moves in their order, also when the board is left between them. */
const inOrder = createAccountStore(createQueue);

async function fetchApplicants(jobId: string) {
  const hear = applicationChanges.ask();
  const applicants = await CorvIn.jobs.applicants(jobId);
  hear(applicants);
  return applicants;
}

/** The applications to a post. What a manager does to one shows at once, and goes back if the server says no. */
export function useApplicants(jobId: string) {
  const corvin = useCorvInStrings();
  const strings = useJobStrings();
  const isWatched = useIsWatched();
  const applicants = useLoad(['applicants', jobId], () => fetchApplicants(jobId));
  useOnReturn(isWatched, applicants.reload);
  const changed = useStore(applicationChanges.records);

  const fetchApplication = async (id: string) =>
    (await CorvIn.jobs.applicants(jobId)).find((application) => application.id === id);

  const complain = (error: unknown) =>
    toast.show(corvinErrorText(corvin, error, strings.errGeneric), toast.LONG);

  function move({ id, status: current }: JobApplication, status: ApplicationStatus) {
    if (status === current) return;
    // A move that was still on its way, and on show, may fail before this one's turn.
    const known = [current, applicants.data?.find((application) => application.id === id)?.status];
    async function send() {
      const isOpen = await isAsSeen({
        seen: current,
        async read() {
          const { status: now = current } = (await fetchApplication(id)) ?? {};
          // Opening the board may be what made it "viewed".
          const isKnown = known.includes(now) || (now === 'viewed' && known.includes('submitted'));
          return isKnown ? current : now;
        },
        show: (now) => applicationChanges.note(id, { status: now }),
        say: (now) => jobEnumLabel(strings, 'st', now),
        isDone: (now) => now === status,
      });
      if (!isOpen) return;
      await answerOr(CorvIn.jobs.setApplicationStatus(jobId, id, status), async () =>
        (await fetchApplication(id))?.status === status ? true : undefined,
      );
      applicants.update((all) => all.map((one) => (one.id === id ? { ...one, status } : one)));
    }
    applicationChanges
      .attempt(id, { status }, () => inOrder.get()(send))
      .catch((error: unknown) => {
        complain(error);
        // Without an answer it may have been done all the same.
        if (!isRefusal(error)) void applicants.reload();
      });
  }

  /** The draft is read when its turn comes, and stands until the server has it. */
  async function sendNote(id: string) {
    const { notes: now = '' } = (await fetchApplication(id)) ?? {};
    const draft = noteDrafts.get(id);
    if (!draft) return;
    const typed = joinNotes(draft, now);
    const notes = typed.trim();
    noteDrafts.set(id, { opened: now, sent: notes, typed });
    if (notes !== now)
      await answerOr(CorvIn.jobs.setApplicationNote(jobId, id, notes), async () =>
        ((await fetchApplication(id))?.notes ?? '') === notes ? true : undefined,
      );
    applicationChanges.note(id, { notes });
    // What was typed meanwhile waits for the next time.
    if (noteDrafts.get(id)?.typed === typed) noteDrafts.drop(id);
  }

  function saveNote({ id }: JobApplication) {
    const draft = noteDrafts.get(id);
    if (!draft) return;
    if (draft.sent === undefined && draft.typed.trim() === draft.opened) noteDrafts.drop(id);
    else
      inOrder
        .get()(() => sendNote(id))
        .catch((error: unknown) => {
          noteDrafts.fail(id, error);
          complain(error);
        });
  }

  const saveNotes = useEffectEvent(() => {
    for (const application of applicants.data ?? []) saveNote(application);
  });
  useEffect(() => (isWatched ? () => saveNotes() : undefined), [isWatched]);

  return {
    applicants: withFields(applicants, {
      data: applicants.data?.map((sent) => ({ ...sent, ...changed[sent.id]?.fields })),
    }),
    move,
    saveNote,
  };
}

export type Applicants = ReturnType<typeof useApplicants>;
