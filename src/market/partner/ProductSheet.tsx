import { useStrings } from '@/i18n/useStrings';
import { Sheet } from '@/ui/overlays/Sheet';
import { EmptyState } from '@/ui/states/EmptyState';

interface Props {
  /** The item of the outside-shop catalogue. The sheet shows while there is one. */
  id: string | undefined;
  storeId: string;
  onClose: () => void;
}

/** One item of an outside shop, with its options and its way into the partner cart. @provisional */
export function ProductSheet({ id, onClose }: Props) {
  const strings = useStrings();
  return (
    <Sheet visible={id !== undefined} onClose={onClose} title={strings.comingSoon}>
      <EmptyState icon="shopping-bag" title={strings.noDataFound} />
    </Sheet>
  );
}
