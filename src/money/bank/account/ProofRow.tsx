/*
 * Ties the download line to `shareProof`: `useSubmit` starts it on a press, gives `busy` back to
 * the line and passes a failure to `toastError`.
 */
import { useSubmit } from '@/lib/useSubmit';
import { useT } from '@/money/bank/kit/useT';

import { ActionLine } from './ActionLine';
import { shareProof } from './shareProof';
import { toastError } from './toastError';

export function ProofRow() {
  const t = useT();
  const { submit, busy } = useSubmit(shareProof, toastError);
  return (
    <ActionLine
      isFirst
      icon="shield"
      title={t('bqProofTitle')}
      hint={t('bqProofHint')}
      action="PDF"
      busy={busy}
      onPress={submit}
    />
  );
}
