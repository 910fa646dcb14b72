import { useRef, useState } from 'react';

/** `useSheet` for a sheet that its owner mounts open. `onGone` runs once it has left, before the chosen action. */
export function useMountedSheet(onGone: () => void) {
  const [visible, setVisible] = useState(true);
  const pending = useRef<() => unknown>(undefined);
  const close = () => setVisible(false);

  function closeThen(action: () => unknown) {
    pending.current = action;
    close();
  }

  function onHidden() {
    onGone();
    pending.current?.();
  }

  return { close, closeThen, props: { visible, onClose: close, onHidden } };
}
