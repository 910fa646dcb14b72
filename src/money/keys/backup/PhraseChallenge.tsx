/*
 * Asks the member to type the words at certain positions of the phrase. The hook chooses the
 * positions, holds the answers, judges whether they can be submitted and does the saving; this
 * component only draws that state and passes the typing back.
 */
import { useStrings } from '@/i18n/useStrings';
import { Working } from '@/money/keys/views/Working';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { wordLabel } from './phraseChecks';
import { usePhraseChallenge } from './usePhraseChallenge';

export function PhraseChallenge({ words }: { words: readonly string[] }) {
  const strings = useStrings();
  const challenge = usePhraseChallenge(words);
  // Replaces the whole form during saving. The answers live in the hook above, so they outlast the
  // fields and are there again if the form returns with an error.
  if (challenge.isSaving) return <Working text={strings.wsecSavingConfirmation} />;

  // The fields switch off capitals, correction and autofill, because a keyboard's help could
  // change a word that was typed correctly.
  return (
    <>
      <Typography color="mute">
        {"Type the words at the positions below as proof you've saved them. We won't show the phrase again."}
      </Typography>
      {challenge.positions.map((position) => (
        <BrandField
          key={position}
          label={wordLabel(position)}
          placeholder={strings.wsecWord}
          value={challenge.answers[position] ?? ''}
          onChangeText={(text) => challenge.answer(position, text)}
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          spellCheck={false}
          importantForAutofill="no"
        />
      ))}
      {challenge.errorText && <Notice tone="danger" message={challenge.errorText} />}
      <BrandPrimaryButton
        title={strings.wsecConfirmBackupCta}
        disabled={!challenge.canSubmit}
        onPress={challenge.submit}
      />
      <Typography variant="caption" center>
        We never send the phrase to our servers. Only the confirmation timestamp is stored.
      </Typography>
    </>
  );
}
