import { useSyncExternalStore } from 'react';

import { getHabillage, subscribeAppConfig } from '@/config/appConfigStore';
import { P } from '@/ui/theme/P';

import { exactColor } from './exactColor';
import type { ButtonColours } from './Habillage';
import { resolveButtonColors } from './resolveHabillage';

// The clock is read in the snapshot, so each draw sees whether the window is still open.
const currentColours = () => resolveButtonColors(getHabillage(), P.mode, Date.now());

/** The skin's colours for primary buttons. One that is absent leaves the button's own. */
export function usePrimaryButtonColors(): ButtonColours | null {
  const colours = useSyncExternalStore(subscribeAppConfig, currentColours);
  return (
    colours && {
      bg: exactColor(colours.bg),
      text: exactColor(colours.text),
      border: exactColor(colours.border),
    }
  );
}
