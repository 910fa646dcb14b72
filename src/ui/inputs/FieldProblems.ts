import { createContext } from 'react';

/** What is wrong with a form, by field, in the order of the screen. */
export type Problems = Readonly<Record<string, string | undefined>>;

interface ShownProblems {
  problems: Problems;
  /** How often the form was checked. Each check leads to the first problem. */
  checks: number;
}

/** Around a long form: what `useFieldProblems` gave. */
export const FieldProblems = createContext<ShownProblems>({ problems: {}, checks: 0 });
