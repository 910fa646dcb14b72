import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';

import { Modal, useIsCovered } from '@/ui/primitives';

interface Props {
  onBack: () => void;
  children: ReactNode;
}

/** A call that comes while a sheet or a dialog is open shows above it. What was typed there stays beneath. */
export function CallWindow({ onBack, children }: Props) {
  const isCovered = useIsCovered();
  const [needsWindow] = useState(isCovered);
  const isFocused = useIsFocused();
  // Beneath another screen the call goes on without its window, which would be empty once hidden.
  if (!needsWindow || !isFocused) return children;
  return (
    <Modal transparent isScreen onRequestClose={onBack}>
      {children}
    </Modal>
  );
}
