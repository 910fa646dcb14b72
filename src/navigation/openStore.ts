/*
 * Opens the classic hair screen for the store whose id it gets.
 */
import { navigate } from './navigate';
import { screens } from './screens';

export const openStore = (storeId: string) => navigate(screens.classicHair, { storeId });
