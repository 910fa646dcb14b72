import { useState } from 'react';

import { useAfterHidden } from './useAfterHidden';

/** The state of a sheet or a dialog: `<Sheet {...sheet.props}>`. */
export function useSheet() {
  const [visible, setVisible] = useState(false);
  const close = () => setVisible(false);
  const { closeThen, onHidden, forget } = useAfterHidden(close);

  function open() {
    forget();
    setVisible(true);
  }

  return { visible, open, close, closeThen, props: { visible, onClose: close, onHidden } };
}
