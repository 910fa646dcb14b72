/*
 * Offers two reasons for a report, offensive content or spam, in a bottom sheet with a cancel
 * button. It keeps no state: visibility comes in as a prop and each choice goes out through its
 * own handler.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { postStrings } from '@/social/post/postStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';

interface Props {
  isVisible: boolean;
  /** For something other than a post. */
  title?: string;
  /**
   * Called by the sheet itself and by the cancel button, which passes no press event on. Choosing
   * a reason does not call it.
   */
  onClose: () => void;
  onPressOffencive: () => void;
  onPressSpam: () => void;
}

/** Asks why a post is reported. The report and the closing are the caller's. */
export function BlockUserModal({ isVisible, title, onClose, onPressOffencive, onPressSpam }: Props) {
  // Cancel comes from the shared strings and the rest from the post pack. The pack's report title
  // is used only when title is null or undefined.
  const common = useStrings();
  const strings = usePack(postStrings);
  return (
    <Sheet
      visible={isVisible}
      onClose={onClose}
      insistent
      title={title ?? strings.ReportPost}
      footer={<BrandButton variant="ghost" title={common.cancel} onPress={() => onClose()} />}
    >
      <BrandSection>
        <BrandRow
          icon="alert-triangle"
          label={strings.Isoffensiveandinappropriate}
          danger
          onPress={onPressOffencive}
        />
        <BrandRow icon="slash" label={strings.isspam} danger onPress={onPressSpam} />
      </BrandSection>
    </Sheet>
  );
}
