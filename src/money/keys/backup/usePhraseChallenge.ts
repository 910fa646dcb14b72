/*
 * Asks for two words of the phrase by position and records the backup once both match. A mismatch
 * draws positions again and clears the answers, while a failed save leaves both in place, so the
 * member can submit again without retyping. The typed text, the positions and the error live here
 * for the screen to draw.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { useSubmit } from '@/lib/useSubmit';
import { friendlyWalletError } from '@/money/keys/errors/friendlyWalletError';
import { noteWalletFacts } from '@/money/keys/noteWalletFacts';
import { markBackedUp } from '@/money/keys/record/phoneWallet';
import { goBack } from '@/navigation/navigate';
import { toast } from '@/ui/toast';

import { markBackupCompleted } from './markBackupCompleted';
import { isAnswered, matchesPhrase, pickRandomDistinctPositions, type Answers } from './phraseChecks';

const WORDS_ASKED = 2;
const MISMATCH =
  "One or more words don't match. Check your written copy and try again — we'll ask different positions this time.";

/**
 * The member's id is taken before the first wait, so the server's date is noted for whoever
 * started this, even if the account changes meanwhile. A rejection from any step skips the toast
 * and reaches the `useSubmit` error handler.
 */
async function recordBackup() {
  const memberId = getCurrentUser()?.id;
  // The member has proved the backup, whether or not the server gets to hear of it.
  await markBackedUp();
  const { backupCompletedAt, alreadyConfirmed } = await markBackupCompleted();
  await noteWalletFacts(memberId, { backupCompletedAt });
  toast.show(
    alreadyConfirmed ? 'Backup already confirmed.' : 'Backup confirmed. Keep your written copy safe.',
    toast.LONG,
  );
}

export function usePhraseChallenge(words: readonly string[]) {
  const navigation = useNavigation();
  const draw = () => pickRandomDistinctPositions(words.length, WORDS_ASKED);
  // Passed as a function, so React draws the positions once and not on every render.
  const [positions, setPositions] = useState(draw);
  const [answers, setAnswers] = useState<Answers>({});
  const [errorText, setErrorText] = useState<string | null>(null);

  function answer(position: number, text: string) {
    // Built on the earlier state, so that quick edits to two fields do not overwrite each other.
    setAnswers((earlier) => ({ ...earlier, [position]: text }));
    setErrorText(null);
  }

  const saving = useSubmit(
    async () => {
      await recordBackup();
      // The member may have left during the save, and going back would then close some other
      // screen.
      if (navigation.isFocused()) goBack();
    },
    (error) => setErrorText(friendlyWalletError(error)),
  );

  function submit() {
    Keyboard.dismiss();
    // `canSubmit` tells only that both fields are filled; whether they are right is decided here.
    if (matchesPhrase(words, positions, answers)) return saving.submit();
    setErrorText(MISMATCH);
    setPositions(draw());
    setAnswers({});
  }

  return {
    positions,
    answers,
    errorText,
    answer,
    submit,
    canSubmit: isAnswered(positions, answers),
    isSaving: saving.busy,
  };
}
