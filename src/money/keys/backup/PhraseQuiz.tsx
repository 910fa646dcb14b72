/*
 * Tests a new wallet's phrase with multiple-choice questions. Questions and picks are kept in
 * state; confirming compares the picks with the phrase, and a match records the backup and moves
 * on to the claim step. A mismatch starts a new round with new questions. The member can also go
 * back to the phrase itself, which is handed over so that the same words are shown.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { markBackedUp } from '@/money/keys/record/phoneWallet';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { Chip } from '@/ui/buttons/Chip';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { buildQuestions, isAnswered, matchesPhrase, wordLabel, wordsOf, type Answers } from './phraseChecks';

export function PhraseQuiz({ phrase }: { phrase: string }) {
  const navigation = useNavigation();
  const strings = useStrings();
  const words = wordsOf(phrase);
  // Built by an initialiser so that the choices do not change with every render, which would
  // happen at each tap.
  const [questions, setQuestions] = useState(() => buildQuestions(words));
  // Keyed by the word's index in the phrase, not by the order of the questions.
  const [picks, setPicks] = useState<Answers>({});
  const [wasWrong, setWasWrong] = useState(false);
  const positions = questions.map(({ index }) => index);

  function pick(index: number, word: string) {
    // A second tap on the same question replaces the first pick. It also takes away the notice
    // about the last round.
    setPicks((earlier) => ({ ...earlier, [index]: word }));
    setWasWrong(false);
  }

  const review = () => replace(screens.walletBackupMnemonic, { mode: 'onboarding', presetMnemonic: phrase });

  const confirm = useSubmit(async () => {
    if (matchesPhrase(words, positions, picks)) {
      // Recorded before leaving: if this fails, the member stays on the quiz and can confirm
      // again.
      await markBackedUp();
      replace(screens.walletOnboardingClaim);
      return;
    }
    setWasWrong(true);
    // The old picks belong to the old positions, so both are replaced together. Picks left behind
    // could count as answers to questions that were never shown with them. The notice does not say
    // which word was wrong.
    setQuestions(buildQuestions(words));
    setPicks({});
  });

  return (
    <WalletPage
      // A newcomer's set-up has no screen below it.
      back={<BackChevron onPress={navigation.canGoBack() ? undefined : review} />}
      tag="VERIFY"
      title={strings.wsecVerifyTitle}
      lead="To confirm you wrote the words correctly, pick the right word for each of the 3 positions below."
    >
      {questions.map(({ index, options }) => (
        <View key={index} role="group" aria-label={wordLabel(index)} style={styles.question}>
          <Typography variant="strong">{wordLabel(index)}</Typography>
          <View style={styles.options}>
            {options.map((word) => (
              <Chip
                key={word}
                label={word}
                selected={picks[index] === word}
                onPress={() => pick(index, word)}
                style={styles.option}
              />
            ))}
          </View>
        </View>
      ))}
      {wasWrong && (
        <Notice tone="danger" message="One or more words don't match. Check your paper copy and try again." />
      )}
      <BrandPrimaryButton
        title={strings.wsecConfirm}
        disabled={!isAnswered(positions, picks)}
        onPress={confirm.submit}
      />
      <TextButton title={strings.wsecBackReview} onPress={review} />
    </WalletPage>
  );
}

const styles = StyleSheet.create({
  question: { gap: 8 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  option: { flexBasis: '45%', flexGrow: 1, minHeight: 44 },
});
