import { useState } from 'react';

import { useAfterHidden } from './useAfterHidden';

/** `useSheet` for a sheet that its owner mounts open. `onGone` runs once it has left, before the chosen action. */
export function useMountedSheet(onGone: () => void) {
  const [visible, setVisible] = useState(true);
  const close = () => setVisible(false);
  const { closeThen, onHidden: runChosenAction } = useAfterHidden(close);

  function onHidden() {
    onGone();
    // It stays mounted for an owner who opens it anew at this very moment.
    setVisible(true);
    runChosenAction();
  }

  return { close, closeThen, props: { visible, onClose: close, onHidden } };
}
