import { createContext } from 'react';

/** Of the sheet around a form: tells for each form in it whether leaving throws away more than a word or two. */
export const InnerForms = createContext<Set<() => boolean> | undefined>(undefined);
