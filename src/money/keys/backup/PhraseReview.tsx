/*
 * Shows the phrase words beside a countdown whose seconds appear both in the text above them and
 * in the caption below. The same `onEnd` goes to the countdown and to the button, so the screen
 * has one way out however the review ends. Whether the review is over is not kept here: the caller
 * decides what `onEnd` changes.
 */
import { useStrings } from '@/i18n/useStrings';
import { useCountdown } from '@/money/keys/secrets/useCountdown';
import { PhraseGrid } from '@/money/keys/views/PhraseGrid';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

const REVIEW_SECONDS = 30;

export function PhraseReview({ words, onEnd }: { words: readonly string[]; onEnd: () => void }) {
  const strings = useStrings();
  const secondsLeft = useCountdown(REVIEW_SECONDS, onEnd);

  return (
    <>
      <Typography color="mute">{`Review your 12-word backup phrase below. After ${secondsLeft}s, we'll hide them and ask you to type 2 of them as a verification.`}</Typography>
      <Notice
        tone="warning"
        icon="edit-3"
        title="⚠️ Important"
        message="Write the words on paper, in order, before continuing. Once the timer ends you won't see them again on this screen."
      />
      <PhraseGrid words={words} />
      <BrandPrimaryButton title={strings.wsecWrittenVerifyNow} onPress={onEnd} />
      <Typography variant="caption" center>{`Auto-advancing in ${secondsLeft}s`}</Typography>
    </>
  );
}
