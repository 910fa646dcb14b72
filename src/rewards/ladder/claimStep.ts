/*
 * Claims the reward of a ladder step and tells the member why a claim did not work. When the
 * request fails, claimStep looks the step up in a freshly read ladder and goes on as if answered
 * if the credit is there. Otherwise it throws, and the caller hands that error to
 * explainClaimFailure, which picks the alert: the profile prompt, earning not enabled, no answer,
 * or a general failure. Presses, successes and failures are tracked on the way.
 */
import { track } from '@/config/analytics/track';
import { CodedError } from '@/core/http/CodedError';
import { isRefusal, readFailure } from '@/core/http/readFailure';
import { readCodeInMessage } from '@/core/http/readServerText';
import { paymentStrings } from '@/core/payment/paymentStrings';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { readRecord, readText } from '@/lib/read';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { showAlert } from '@/platform/alert';
import { claimV3OnboardingStep } from '@/rewards/client/claimV3OnboardingStep';
import { getV3Onboarding, type V3OnboardingStep } from '@/rewards/client/getV3Onboarding';
import { formStrings } from '@/ui/screen/formStrings';

import { ladderStrings, ladderTexts } from './ladderStrings';

const FORBIDDEN = 403;
/** Neither the claim was answered, nor the ladder that would tell what became of it. */
const UNHEARD = 'UNHEARD';

/**
 * A reward may have been credited although the answer was lost, or by a claim that was still under way when the
 * screen was left. So the ladder is asked before it counts as failed. Undefined where that does not answer either.
 */
async function wasCredited({ key }: V3OnboardingStep, error: unknown) {
  // A 403 settles the matter, so the ladder is not asked.
  if (readFailure(error).status === FORBIDDEN) return false;
  const ladder = await getV3Onboarding().catch(() => null);
  const step = ladder?.steps.find((candidate) => candidate.key === key);
  // A step that is completed but claimable again counts as not credited. If the ladder lacks the
  // step, the answer is undefined, as when it could not be read.
  return step && step.completed === true && step.claimable !== true;
}

/** Answers how much was credited. */
export async function claimStep(step: V3OnboardingStep): Promise<string> {
  const { key, reward } = step;
  track('ONBOARDING_LADDER_CLAIM_PRESS', { key });
  // Kept as the amount if the claim's answer is lost but the ladder shows the credit.
  let awarded = reward;
  try {
    ({ awarded } = await claimV3OnboardingStep(key));
  } catch (error) {
    const isCredited = await wasCredited(step, error);
    // False means the ladder or a 403 denies the credit, so the first error stands. Undefined
    // leaves it open: a refusal is still passed on as it came, while anything else becomes
    // UNHEARD, which is told as no answer and not as a failure.
    if (!isCredited) throw isCredited === false || isRefusal(error) ? error : new CodedError(UNHEARD);
  }
  track('ONBOARDING_LADDER_CLAIM_SUCCESS', { key, awarded });
  return awarded;
}

function askForProfile(key: string, missing: unknown) {
  const strings = getPack(ladderStrings);
  const texts = getPack(ladderTexts);
  const { fullName, username, avatar, avatarFileKey } = readRecord(missing);
  // Any truthy value marks a field as missing, 1 as well as true. The two avatar keys share one
  // entry, so the photo is not named twice.
  const fields = [
    fullName && texts.fullName,
    username && texts.username,
    (avatar || avatarFileKey) && texts.photo,
  ].filter(Boolean);
  track('ONBOARDING_LADDER_CLAIM_PROFILE_INCOMPLETE', { key, missing: fields.join('|') || 'unknown' });

  // With fullName and username missing there are two fields, which takes lacksMore. With none
  // named, the general text is shown instead.
  const pattern = fields.length === 1 ? texts.lacksOne : texts.lacksMore;
  showAlert({
    title: strings.obProfileFirst,
    message: fields.length > 0 ? fill(pattern, { fields: fields.join(', ') }) : strings.obProfileFirstBody,
    buttons: [
      { text: texts.later, style: 'cancel' },
      { text: texts.completeNow, onPress: () => navigate(screens.completeProfile) },
    ],
  });
}

export function explainClaimFailure({ key }: V3OnboardingStep, error: unknown) {
  const strings = getPack(ladderStrings);
  const texts = getPack(ladderTexts);
  const { status, body, message } = readFailure(error);
  const said = readText(body.message);
  // The message wins over the error code, so a 403 with the code profile_incomplete and the
  // message "Not today" ends in the last branch, which shows that message. For other statuses no
  // code is looked at.
  const refusal = status === FORBIDDEN ? (said ?? body.error) : undefined;

  if (refusal === 'profile_incomplete') {
    askForProfile(key, body.missing);
  } else if (refusal === 'earning_not_enabled') {
    track('ONBOARDING_LADDER_CLAIM_KILL_SWITCH', { key });
    showAlert({ title: strings.obEarningNotEnabled, message: texts.notEnabled });
  } else {
    // The server's own words are shown only if they hold no bare code; otherwise the member gets
    // the general text.
    track('ONBOARDING_LADDER_CLAIM_FAIL', { key, status, message });
    showAlert(
      message === UNHEARD
        ? { title: getPack(paymentStrings).noAnswer, message: getPack(formStrings).maybeSent }
        : {
            title: strings.obClaimFailed,
            message: said && !readCodeInMessage(said) ? said : texts.tryAgain,
          },
    );
  }
}
