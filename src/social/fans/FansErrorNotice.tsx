/*
 * Shows an error as a danger notice in the member's language, and nothing while there is no error.
 */
import { usePack } from '@/i18n/usePack';
import { Notice } from '@/ui/states/Notice';

import { fansStrings } from './fansStrings';
import { fansError } from './fansTexts';

export function FansErrorNotice({ error }: { error: unknown }) {
  const strings = usePack(fansStrings);
  return error ? <Notice tone="danger" message={fansError(error, strings)} /> : null;
}
