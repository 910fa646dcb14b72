import { useState } from 'react';

import { CLAIM_DOCUMENTS, type ClaimDocument, type CompanyClaim } from '@/jobs/client/CompanyClaim';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import { useOnUnmount } from '@/lib/useOnUnmount';
import { useSubmit } from '@/lib/useSubmit';
import { files } from '@/platform/files';

import { docsOk, isManual } from './claimStep';
import { type ClaimFile, MAX_FILE_BYTES, pickFile, pickPhoto } from './pickClaimFile';
import type { ClaimFlowState } from './useClaimFlow';

type Picked = Partial<Record<ClaimDocument, ClaimFile>>;

// They are papers of the member's, so no copy stays on the phone.
const discard = (...picked: (ClaimFile | undefined)[]) => {
  for (const file of picked) if (file) void files.remove(file.uri).catch(() => {});
};

/** The documents that the member has picked for a claim and not sent yet. */
export function useClaimDocuments(claim: CompanyClaim, flow: ClaimFlowState, strings: CorvInStrings) {
  const [picked, setPicked] = useState<Picked>({});
  useOnUnmount(() => discard(...Object.values(picked)));
  const offered: readonly ClaimDocument[] = isManual(claim) ? ['registry'] : CLAIM_DOCUMENTS;

  const { submit: pick, busy: isPicking } = useSubmit(
    async (key: ClaimDocument, source: typeof pickFile) => {
      const file = await source(key);
      if (!file) return;
      const isTooBig = (file.size ?? 0) > MAX_FILE_BYTES;
      discard(isTooBig ? file : picked[key]);
      flow.setProblem(isTooBig ? flow.claimTexts.fileTooBig : undefined);
      if (!isTooBig) setPicked({ ...picked, [key]: file });
    },
    () => flow.refuse('CIN_CLAIM_FILE_TYPE'),
  );

  function send() {
    const held = { ...claim.documents };
    for (const key of offered) held[key] ||= Boolean(picked[key]);
    if (!isManual(claim) && !docsOk(held)) flow.setProblem(strings.docsMissing);
    else if (Object.keys(picked).length === 0) flow.refuse('CIN_CLAIM_FILES_REQUIRED');
    else {
      flow.sendDocuments(picked, () => {
        discard(...Object.values(picked));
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
