/*
 * Unlocks the stored phrase, shows it for review and then swaps the review for a challenge on the
 * same words. `isReviewed` is the only state kept here, and nothing sets it back until the screen
 * is opened anew.
 */
import { useState } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { Working } from '@/money/keys/views/Working';
import { BackChevron } from '@/ui/buttons/BackChevron';

import { PhraseChallenge } from './PhraseChallenge';
import { PHRASE_LENGTH, wordsOf } from './phraseChecks';
import { PhraseReview } from './PhraseReview';
import { useStoredPhrase } from './useStoredPhrase';

export function WalletConfirmBackup() {
  const strings = useStrings();
  const phrase = useStoredPhrase('Confirm to verify your backup phrase', strings.wsecReadPhraseErrorShort);
  const [isReviewed, setIsReviewed] = useState(false);

  // Strictly undefined: a null phrase has failed to open and must not wait here forever.
  if (phrase === undefined) {
    return (
      <WalletPage>
        <Working text={strings.wsecUnlocking} />
      </WalletPage>
    );
  }

  // With null the page stays empty under its title while the alert from `useStoredPhrase` leads
  // back.
  const words = phrase ? wordsOf(phrase) : null;
  return (
    <WalletPage back={<BackChevron />} title={strings.wsecConfirmTitle}>
      {words &&
        (isReviewed ? (
          <PhraseChallenge words={words} />
        ) : (
          <PhraseReview words={words} onEnd={() => setIsReviewed(words.length === PHRASE_LENGTH)} />
        ))}
    </WalletPage>
  );
}
