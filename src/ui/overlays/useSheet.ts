import { useRef, useState } from 'react';

/** The state of a sheet or a dialog: `<Sheet {...sheet.props}>`. */
export function useSheet() {
  const [visible, setVisible] = useState(false);
  const pending = useRef<() => unknown>(undefined);

  const close = () => setVisible(false);

  function open() {
    pending.current = undefined;
    setVisible(true);
  }

  /** Closes it and runs `action` once it is gone: the way to open a screen, an alert or another sheet from it. */
  function closeThen(action: () => unknown) {
    pending.current = action;
    close();
  }

  function onHidden() {
    const action = pending.current;
    pending.current = undefined;
    action?.();
  }

  return { visible, open, close, closeThen, props: { visible, onClose: close, onHidden } };
}
