/*
 * Runs the calls of a claim and derives from the answers which step to show. The step is not
 * stored: it follows from the claim passed in and the choice to finish without the extract, so the
 * flow moves on when onClaimChanged gives the owner a new claim. The calls share one useSubmit,
 * which clears the last problem at the start and sets a new one on failure. The typed form is kept
 * under a key of its own.
 */
import { useState } from 'react';

import { isRefusal } from '@/core/http/readFailure';
import { isAsSeen } from '@/core/sending/isAsSeen';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import type { ClaimDocument, CompanyClaim } from '@/jobs/client/CompanyClaim';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInCompany } from '@/jobs/client/CorvInCompany';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import type { Paper } from '@/jobs/kit/papers';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { toast } from '@/ui/toast';

import { claimErrorText } from './claimErrorText';
import { claimBody, emptyClaim } from './claimForm';
import { type ClaimStep, stepFor } from './claimStep';
import { claimStrings } from './claimStrings';

type BusyStep = 'submit' | 'code' | 'resend' | 'docs';

interface ClaimFlowOptions {
  company: Pick<CorvInCompany, 'id' | 'country'>;
  claim: CompanyClaim | null;
  strings: CorvInStrings;
  onClaimChanged: (claim: CompanyClaim | null) => void;
}

/** Takes a claim from step to step. One call runs at a time, and what went wrong last is its `problem`. */
export function useClaimFlow({ company, claim, strings, onClaimChanged }: ClaimFlowOptions) {
  const companyId = company.id;
  const claimTexts = usePack(claimStrings);
  // Kept in this hook only and not sent to the server, so the claim itself still counts as lacking
  // its extract.
  const [withoutExtract, setWithoutExtract] = useState(false);
  const [problem, setProblem] = useState<string>();
  const [busyStep, setBusyStep] = useState<BusyStep>();

  const step = stepFor(claim, withoutExtract);
  // The key holds the company and the step, so text typed for one company does not turn up in the
  // claim of another.
  const whatOf = (name: ClaimStep) => ['company claim', companyId, name];
  const [typed, setTyped] = useTyped(whatOf('form'), () => emptyClaim(company.country));

  /** Without an answer the step may have been done, and the claim then stands further on. */
  async function lookAgain() {
    const now = await CorvIn.myClaim(companyId);
    // If the step is the same, the call has not moved the claim and the error stays on screen. If
    // it differs, the error is cleared and the newer claim is shown.
    if (stepFor(now, withoutExtract) === step) return;
    setProblem(undefined);
    onClaimChanged(now);
  }

  const sending = useSubmit(
    async (next: BusyStep, work: () => Promise<unknown>) => {
      setProblem(undefined);
      setBusyStep(next);
      return work();
    },
    {
      what: whatOf(step),
      onError(error) {
        setProblem(claimErrorText(strings, claimTexts, error));
        // A refusal is a clear answer, so there is nothing to look up. If looking again fails as
        // well, that is ignored, since the first error is already shown.
        if (!isRefusal(error)) lookAgain().catch(() => {});
      },
    },
  );
  const run = sending.submit;
  /** The text of a code that the phone itself refuses with. */
  const problemText = (code: string) => lookUp(claimTexts, code) ?? lookUp(strings, code);

  return {
    claimTexts,
    step,
    problem,
    setProblem,
    what: whatOf(step),
    sending,
    busyStep: sending.busy ? busyStep : undefined,
    finishWithoutExtract: () => setWithoutExtract(true),

    typed,
    setTyped,
    submit: () =>
      run('submit', async () => {
        // A new one undoes what the one before has confirmed, which is nothing while it waits for its code.
        const now = await CorvIn.myClaim(companyId);
        // While the stored claim waits for its code, the claim already seen is handed back, so the
        // comparison finds no change and sending goes on. At another step the stored claim itself
        // is compared: one verified on a second phone is shown here instead of being overwritten.
        const read = async () => (stepFor(now) === 'code' ? claim : now);
        if (!(await isAsSeen({ seen: claim, read, show: onClaimChanged }))) return false;
        return onClaimChanged(await CorvIn.submitClaim(companyId, claimBody(typed)));
      }),
    verify: (code: string) =>
      run('code', async () => onClaimChanged(await CorvIn.verifyClaim(companyId, code))),
    resend: () =>
      run('resend', async () => {
        await CorvIn.resendClaimCode(companyId);
        toast.show(claimTexts.codeSent);
      }),
    sendDocuments: (files: Partial<Record<ClaimDocument, Paper>>, onSent: () => void) =>
      run('docs', async () => {
        const next = await CorvIn.uploadClaimDocuments(companyId, files);
        // Comes after the upload, so a failure keeps the papers, and before the claim changes,
        // since that may move the flow past the documents step.
        onSent();
        onClaimChanged(next);
      }),
    problemText,
    refuse: (code: string) => setProblem(problemText(code)),
  };
}

export type ClaimFlowState = ReturnType<typeof useClaimFlow>;
