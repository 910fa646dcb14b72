import { hasUnsentTexts } from '@/lib/typedTexts';
import { inUse, mayGo } from '@/navigation/inUse';

import { askToDropTexts } from './askToLeave';

/**
 * Before the member changes the account, signs out or restarts the app. With it every screen goes, in each tab, and the
 * texts that wait to be sent again.
 */
export const mayLeaveAccount = () =>
  mayGo([...(hasUnsentTexts() ? [{ kind: 'form' as const, ask: askToDropTexts }] : []), ...inUse.get()]);
