/*
 * Checks that condition labels in each app language read back to their stored value.
 */
import { LANGUAGES } from '@/i18n/languages';
import { mainStrings } from '@/i18n/mainStrings';

import { conditionChoices, readCondition } from './conditions';

it('reads what was stored in the words of any language', () => {
  for (const language of LANGUAGES)
    for (const { label, value } of conditionChoices(mainStrings.in(language)))
      expect(readCondition(label)).toBe(value);
  // Unknown words pass through unchanged, while empty text and undefined both give undefined.
  expect(['Vintage', '', undefined].map(readCondition)).toEqual(['Vintage', undefined, undefined]);
});
