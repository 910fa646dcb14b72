import { useStrings } from '@/i18n/useStrings';
import { Sheet } from '@/ui/overlays/Sheet';
import { EmptyState } from '@/ui/states/EmptyState';

interface Props {
  visible: boolean;
  storeId: number;
  /** The package to highlight. */
  initialPlan?: string;
  /** Texts to begin a campaign with. */
  initialTitle?: string;
  initialBody?: string;
  onClose: () => void;
}

/** A store's push campaigns and the packages to buy. @provisional */
export function SellerPushSheet({ visible, onClose }: Props) {
  const strings = useStrings();
  return (
    <Sheet visible={visible} onClose={onClose} title={strings.notifications}>
      <EmptyState icon="bell" title={strings.comingSoon} />
    </Sheet>
  );
}
