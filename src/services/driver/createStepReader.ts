import { isEqual } from 'es-toolkit';

import { readRecord } from '@/lib/read';

/** A step may answer with part of the job or ride only, such as its new status. What it leaves out is missing. */
export function createStepReader<Work extends { id: string; status: string }>(
  read: (value: unknown) => Work | undefined,
) {
  const silent = new Map(Object.entries({ ...read({ id: 'silent' }) }));
  return (answer: unknown): Partial<Work> => {
    const work = { ...read({ id: 'silent', ...readRecord(answer) }) };
    const said = Object.entries(work).filter(([name, value]) => !isEqual(value, silent.get(name)));
    // The names are the record's own.
    return Object.fromEntries(said) as Partial<Work>;
  };
}
