/*
 * Narrows the bank status to its active flag, false until known.
 */
import { useBankStatus } from './useBankStatus';

export const useBankAccountActive = () => useBankStatus().active;
