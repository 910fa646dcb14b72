/*
 * Navigates to the `classicHair` screen for the given store id.
 */
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

export const openStore = (storeId: string) => navigate(screens.classicHair, { storeId });
