/*
 * Tells a component whether seller mode is on, and redraws it when that changes.
 */
import { SELLER_MODE } from './slices/modeSlice';
import { useAppSelector } from './useAppSelector';

export const useIsSeller = () => useAppSelector((state) => state.modeChanageReducer.mode === SELLER_MODE);
