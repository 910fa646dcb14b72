import { isGone } from '@/core/http/isGone';
import { readFailure } from '@/core/http/readFailure';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { outageText } from '@/services/kit/serviceProblems';

import { staysStrings } from './staysStrings';

/** The service's texts, with one for any failed load. */
export function useStaysTexts() {
  const strings = usePack(staysStrings);
  return { ...strings, loadError: strings.err_generic };
}

/** Words a failure of the lodging service by its code. */
export function useStaysErrorText() {
  const strings = useStaysTexts();
  const { noLongerAvailable } = useStrings();
  return (error: unknown): string =>
    outageText(error, strings) ??
    lookUp(strings, `err_${readFailure(error).code}`) ??
    (isGone(error) ? noLongerAvailable : strings.err_generic);
}
