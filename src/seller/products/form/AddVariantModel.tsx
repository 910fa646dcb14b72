import { usePack } from '@/i18n/usePack';
import { Dialog } from '@/ui/overlays/Dialog';
import { Typography } from '@/ui/text/Typography';

import { productFormTexts } from './productFormTexts';
import { YesNoBtn } from './YesNoBtn';

interface Props {
  isVisible: boolean;
  No: () => void;
  Yes: () => void;
}

/** Asks whether a new product comes in several colours or sizes. Only an answer closes it. */
export function AddVariantModel({ isVisible, No, Yes }: Props) {
  const texts = usePack(productFormTexts);
  return (
    <Dialog visible={isVisible} title={texts.addVariant}>
      <Typography center>{texts.wantVariants}</Typography>
      <Typography variant="caption" center>
        {texts.variantsLater}
      </Typography>
      <YesNoBtn onPressCancel={No} onPressDone={Yes} />
    </Dialog>
  );
}
