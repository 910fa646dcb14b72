/*
 * Lets the member take or choose a paper and uploads it as proof for `target`. Two submits work in
 * sequence: `pick` waits for the camera, gallery or file picker and checks the size, then hands
 * the paper to `upload`, which sends it and reports the new status through `onDone`. A successful
 * upload does not call `onClose`, so the caller must clear `target` to hide the sheet.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { CorvIn } from '@/jobs/client/CorvIn';
import { discardPapers, MAX_PAPER_BYTES, type Paper, pickFile, pickPhoto } from '@/jobs/kit/papers';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useSubmit } from '@/lib/useSubmit';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { Sheet } from '@/ui/overlays/Sheet';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { type EntryTarget, verifyErrorText } from './verifyRules';
import { verifyStrings } from './verifyStrings';

/**
 * Stands in when the upload succeeds but the answer carries no status.
 */
const UNDER_REVIEW = 'under_review';

interface Props {
  /** The sheet shows while there is one. */
  target: EntryTarget | null;
  onClose: () => void;
  /** Gets the entry's new status. */
  onDone: (status: string) => void;
}

/** Sends the reviewers a photo or a PDF that proves an entry. */
export function ProofSheet({ target, onClose, onDone }: Props) {
  const common = useStrings();
  const strings = usePack(verifyStrings);
  const corvin = useCorvInStrings();

  // Takes the target and paper as arguments, so a running upload keeps the entry it was started
  // for.
  const upload = useSubmit(
    async ({ kind, id }: EntryTarget, paper: Paper) => {
      const { uri, type, name } = paper;
      // The paper is discarded whether the upload succeeds or fails. After a failure the member
      // has to pick again, as there is no file left to resend.
      const status = await CorvIn.uploadProof(kind, id, { uri, type, name }).finally(() =>
        discardPapers(paper),
      );
      toast.show(strings.proofSent);
      onDone(status ?? UNDER_REVIEW);
    },
    (error) => toast.show(verifyErrorText(corvin, strings, error), toast.LONG),
  );

  const pick = useSubmit(
    async (source: () => Promise<Paper | null>) => {
      // Null from a picker ends the run without a message.
      const paper = await source();
      if (!paper || !target) return;
      // An unknown size counts as 0 and passes, leaving the decision to the server. A file of
      // exactly `MAX_PAPER_BYTES` passes too; one byte more is discarded here and never sent. The
      // upload is not awaited, so its failures go to its own handler and not to the general one
      // below.
      if ((paper.size ?? 0) > MAX_PAPER_BYTES) {
        discardPapers(paper);
        toast.show(strings.CIN_PROOF_FILE_TOO_BIG, toast.LONG);
      } else upload.submit(target, paper);
    },
    () => toast.show(corvin.error, toast.LONG),
  );

  // Also while a photo is made smaller: a proof that was given up must not go.
  const busy = pick.busy || upload.busy;

  return (
    <Sheet visible={target !== null} onClose={onClose} busy={busy} title={strings.uploadProof}>
      <Typography color="mute" style={{ marginBottom: 8 }}>
        {strings.proofHint}
      </Typography>
      {upload.busy ? (
        <LoadingState />
      ) : (
        <>
          <BrandSheetRow
            icon="camera"
            label={strings.proofCamera}
            onPress={() => pick.submit(() => pickPhoto('proof'))}
          />
          <BrandSheetRow
            icon="image"
            label={strings.proofGallery}
            onPress={() => pick.submit(() => pickPhoto('proof', 'library'))}
          />
          <BrandSheetRow
            icon="file-text"
            label={strings.proofFile}
            onPress={() => pick.submit(() => pickFile('proof.pdf'))}
            last
          />
          <TextButton title={common.cancel} color={P.mute} disabled={busy} onPress={onClose} />
        </>
      )}
    </Sheet>
  );
}
