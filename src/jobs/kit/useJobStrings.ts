import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';

import { jobStrings } from './jobStrings';

export const useJobStrings = () => usePack(jobStrings);

export type JobStrings = ReturnType<typeof useJobStrings>;

/** The label of a job's type, mode or level, or of an application's status. One that has none shows as sent. */
export const jobEnumLabel = (
  strings: JobStrings,
  group: 'type' | 'mode' | 'level' | 'st',
  value: string | undefined,
): string => (value ? (lookUp(strings, `${group}_${value}`) ?? value) : '');
