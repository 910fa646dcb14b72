import { useState } from 'react';

import { useAfterHidden } from './useAfterHidden';

/** `useSheet` for a sheet that its owner mounts open. `onGone` runs once it has left, before the chosen action. */
export function useMountedSheet(onGone: () => void) {
  const [visible, setVisible] = useState(true);
  const close = () => setVisible(false);
  const { closeThen, onHidden: runChosenAction } = useAfterHidden(close);

  function onHidden() {
    onGone();
    runChosenAction();
  }

  return { close, closeThen, props: { visible, onClose: close, onHidden } };
}
