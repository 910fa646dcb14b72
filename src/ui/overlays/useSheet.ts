import { useState } from 'react';

import { useAfterHidden } from './useAfterHidden';

/**
 * The state of a sheet or a dialog: `<Sheet {...sheet.props}>`. One with much in it, on a screen that must come fast, is
 * drawn only if it `wasOpened`.
 */
export function useSheet() {
  const [visible, setVisible] = useState(false);
  const [wasOpened, setWasOpened] = useState(false);
  const close = () => setVisible(false);
  const { closeThen, onHidden, forget } = useAfterHidden(close);

  function open() {
    forget();
    setVisible(true);
    setWasOpened(true);
  }

  return { visible, wasOpened, open, close, closeThen, props: { visible, onClose: close, onHidden } };
}
