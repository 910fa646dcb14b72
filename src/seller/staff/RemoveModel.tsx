/*
 * Asks whether a sub-account should really be removed, and hands the answer to its parent. It
 * neither removes anything nor closes itself: the dialog stays until the parent changes isVisible.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BrandButtonRow } from '@/ui/buttons/BrandButtonRow';
import { Dialog } from '@/ui/overlays/Dialog';
import { Typography } from '@/ui/text/Typography';

import { staffTexts } from './staffTexts';

interface Props {
  isVisible: boolean;
  /**
   * For closing the dialog without an answer; the cancel button calls No instead.
   */
  closeModal: () => void;
  Yes: () => void;
  No: () => void;
}

export function RemoveModel({ isVisible, closeModal, Yes, No }: Props) {
  const { cancel, confirm } = useStrings();
  const { removeQuestion, removeWarning } = usePack(staffTexts);
  return (
    <Dialog visible={isVisible} onClose={closeModal} label={removeQuestion}>
      <Typography variant="heading" center>
        {removeQuestion}
      </Typography>
      <Typography center>{removeWarning}</Typography>
      <BrandButtonRow outlineLabel={cancel} primaryLabel={confirm} onOutlinePress={No} onPrimaryPress={Yes} />
    </Dialog>
  );
}
