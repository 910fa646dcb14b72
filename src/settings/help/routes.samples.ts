/*
 * Supplies sample entries for the help screens, of which HelpTopic alone is given params.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  Helpcenter: {},
  HelpTopic: { params: { categoryId: 'account', focusId: 'private' } },
  Getintouch: {},
  Bank: {},
  Buyonzibbo: {},
  Seelonzibbo: {},
  General: {},
  Message2: {},
  FennikHelp: {},
  Zibbomain: {},
  payin: {},
  InAppPurchase: {},
};
