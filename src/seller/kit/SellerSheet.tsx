import type { ReactNode } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Sheet, type SheetProps } from '@/ui/overlays/Sheet';

interface Props extends SheetProps {
  title: string;
  onClose: () => void;
  /** Drawn before the close button. */
  right?: ReactNode;
}

/** The kit's sheet with room for actions beside its close button. */
export function SellerSheet({ right, onClose, ...sheet }: Props) {
  const strings = useStrings();
  const actions = right ? (
    <>
      {right}
      <IconButton icon="x" label={strings.close} onPress={() => onClose()} />
    </>
  ) : undefined;
  return <Sheet {...sheet} onClose={onClose} right={actions} />;
}
