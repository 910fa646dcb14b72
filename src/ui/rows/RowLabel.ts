import { createContext } from 'react';

/** The label of the row around a control, so that a switch at its end is named without saying it twice. */
export const RowLabel = createContext<string | undefined>(undefined);
