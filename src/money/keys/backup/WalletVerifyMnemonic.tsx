/*
 * Passes the phrase from the route on to the quiz only when it splits into exactly 12 words.
 * Otherwise it draws nothing and an alert leads back.
 */
import { useStrings } from '@/i18n/useStrings';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';

import { PHRASE_LENGTH, wordsOf } from './phraseChecks';
import { PhraseQuiz } from './PhraseQuiz';
import { useDeadEnd } from './useDeadEnd';

export function WalletVerifyMnemonic() {
  const strings = useStrings();
  const { mnemonic } = useRouteParams(screens.walletVerifyMnemonic);
  const isValid = wordsOf(mnemonic).length === PHRASE_LENGTH;
  // Called on every render, as hooks must be; the flag decides whether it alerts.
  useDeadEnd(!isValid, strings.wsecError, strings.wsecPhraseInvalid);

  return isValid ? <PhraseQuiz phrase={mnemonic} /> : null;
}
