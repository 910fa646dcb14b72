export const FIELDS = ['name', 'surname', 'email', 'phone', 'taxId'] as const;

export type Field = (typeof FIELDS)[number];

export type Particulars = Record<Field, string>;

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

type Problem = `${Field}Required` | 'emailInvalid';

/** What is wrong with each field, if anything is. An address counts as it was typed, blanks included. */
export function problemsOf(particulars: Particulars): Partial<Record<Field, Problem>> {
  const problems: Partial<Record<Field, Problem>> = {};
  for (const field of FIELDS) if (!particulars[field].trim()) problems[field] = `${field}Required`;
  if (!problems.email && !EMAIL.test(particulars.email)) problems.email = 'emailInvalid';
  return problems;
}
