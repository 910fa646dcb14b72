/*
 * Manages the papers between picking and uploading. A pick goes through useSubmit, is checked for
 * size and lands in local state; send then checks that state together with what the claim already
 * holds and hands it to the flow. This hook owns the picked papers, so each way out of the state,
 * by replacement, upload or unmounting, also discards them.
 */
import { useState } from 'react';

import { CLAIM_DOCUMENTS, type ClaimDocument, type CompanyClaim } from '@/jobs/client/CompanyClaim';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import { discardPapers, MAX_PAPER_BYTES, type Paper, pickFile, pickPhoto } from '@/jobs/kit/papers';
import { useAtStake } from '@/lib/useAtStake';
import { useIsMounted } from '@/lib/useIsMounted';
import { useOnUnmount } from '@/lib/useOnUnmount';
import { useSubmit } from '@/lib/useSubmit';

import { docsOk, isManual } from './claimStep';
import type { ClaimFlowState } from './useClaimFlow';

type Picked = Partial<Record<ClaimDocument, Paper>>;

/** The documents that the member has picked for a claim and not sent yet. */
export function useClaimDocuments(claim: CompanyClaim, flow: ClaimFlowState, strings: CorvInStrings) {
  const [picked, setPicked] = useState<Picked>({});
  useAtStake(flow.what, picked, 'documents');
  const isHere = useIsMounted();
  useOnUnmount(() => discardPapers(...Object.values(picked)));
  const offered: readonly ClaimDocument[] = isManual(claim) ? ['registry'] : CLAIM_DOCUMENTS;

  const { submit: pick, busy: isPicking } = useSubmit(
    async (key: ClaimDocument, source: typeof pickFile) => {
      const file = await source(key);
      if (!file) return;
      // The member may leave while the picker is open. The clean-up on unmounting has not seen
      // this file, so it is discarded here.
      if (!isHere()) {
        discardPapers(file);
        return;
      }
      // An unknown size counts as 0 and passes.
      const isTooBig = (file.size ?? 0) > MAX_PAPER_BYTES;
      // Drops the new file if it is too big, and otherwise the one it replaces. A refused file
      // leaves the earlier pick in place.
      discardPapers(isTooBig ? file : picked[key]);
      flow.setProblem(isTooBig ? flow.claimTexts.fileTooBig : undefined);
      if (!isTooBig) setPicked({ ...picked, [key]: file });
    },
    () => flow.refuse('CIN_CLAIM_FILE_TYPE'),
  );

  function send() {
    const held = { ...claim.documents };
    // Papers sent earlier count too: with identity already on the claim, picking the extract alone
    // is enough. held is a copy, so the claim itself stays unchanged.
    for (const key of offered) held[key] ||= Boolean(picked[key]);
    if (!isManual(claim) && !docsOk(held)) flow.setProblem(strings.docsMissing);
    else if (Object.keys(picked).length === 0) flow.refuse('CIN_CLAIM_FILES_REQUIRED');
    else {
      // The papers are let go only in the callback after a successful upload, so a failed one can
      // be sent again.
      flow.sendDocuments(picked, () => {
        discardPapers(...Object.values(picked));
        setPicked({});
      });
    }
  }

  return {
    offered,
    picked,
    busy: isPicking || flow.busyStep !== undefined,
    takePhoto: (key: ClaimDocument) => pick(key, pickPhoto),
    chooseFile: (key: ClaimDocument) => pick(key, pickFile),
    send,
  };
}
