/*
 * Gives the wizard, its drafts and the neighbouring screens one function each, so that callers
 * need not know a route or the parameters it takes.
 */
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

export const openZibboAi = () => navigate(extraScreens.zibboAiWizard);
export const openZibboAiDraft = (id: string) => navigate(extraScreens.zibboAiDraft, { id });
export const openZibboAiDrafts = () => navigate(extraScreens.zibboAiDrafts);

export const createStoreByHand = () => navigate(screens.addstore);
export const openTopUp = () => navigate(screens.corvantaPayHome, { action: 'topup' });
