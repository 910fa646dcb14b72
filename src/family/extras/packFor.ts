import { extrasStrings } from '@/family/embed/extrasStrings';

import { categoryStrings } from './categoryStrings';
import { roleStrings } from './roleStrings';
import { statusStrings } from './statusStrings';

/** Every text about relations and offered services, in the language of a code. */
export const packFor = (code: string | null | undefined) => ({
  ui: extrasStrings.in(code),
  status: statusStrings.in(code),
  family: roleStrings.in(code),
  cat: categoryStrings.in(code),
});

export type ExtrasPack = ReturnType<typeof packFor>;
