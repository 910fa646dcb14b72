/*
 * Leads through the three steps of a new campaign and sends it at the end. The form owns the draft
 * and the upload state and hands both to the current step, which reports edits through change.
 * goOn checks the current step and then either shows the next one or calls submit; goBackAStep is
 * the shared way back for the header, the footer and useBackButton. The draft and the sending are
 * given the same key, what, which holds the account and the thing promoted.
 */
import { useState } from 'react';

import { adsStrings } from '@/ads/manager/adsStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useIsMounted } from '@/lib/useIsMounted';
import { useTyped } from '@/lib/useTyped';
import { goBack } from '@/navigation/navigate';
import { useBackButton } from '@/navigation/useBackButton';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { AudienceStep } from './AudienceStep';
import { type CampaignDraft, problemsOf, STEPS } from './campaignDraft';
import { CampaignStep } from './CampaignStep';
import { createStrings } from './createStrings';
import { CreativeStep } from './CreativeStep';
import { useSubmitCampaign } from './useSubmitCampaign';

export interface StepProps {
  draft: CampaignDraft;
  /**
   * Takes just the changed fields and merges them into the latest draft, so an upload that ends
   * late does not undo text typed meanwhile. Once the form is unmounted it does nothing.
   */
  change: (fields: Partial<CampaignDraft>) => void;
  /** Media are on their way, and go on while another step shows. */
  isUploading: boolean;
  setUploading: (isUploading: boolean) => void;
}

const UNCHECKED = { problems: {}, checks: 0 };

/**
 * The place in this list is the step number that the titles and problemsOf go by, so they change
 * together, along with STEPS.
 */
const STEP_VIEWS = [CampaignStep, AudienceStep, CreativeStep];

export function CampaignForm({ accountId, initial }: { accountId: string; initial: CampaignDraft }) {
  const { back, next } = useStrings();
  const ads = usePack(adsStrings);
  const strings = usePack(createStrings);
  // One for each thing that is promoted, so that none shows the text of another.
  const what = ['ad', accountId, initial.postId, initial.destination];
  const [draft, setDraft] = useTyped(what, initial);
  const isMounted = useIsMounted();
  const [step, setStep] = useState(0);
  /** The step whose mistakes the member has asked for by going on. */
  const [checked, setChecked] = useState<number>();
  const [isUploading, setUploading] = useState(false);
  const sending = useSubmitCampaign(accountId, draft, what);
  const { submit, busy } = sending;
  // Only the current step is checked; the ones before it had to pass for the member to get this
  // far.
  const fields = useFieldProblems(problemsOf(step, draft, strings));
  const isLast = step === STEPS - 1;
  const Step = STEP_VIEWS[step] ?? CampaignStep;
  const title = [strings.adsStep1, strings.adsStep2, strings.adsStep3][step];

  function goOn() {
    // Set even when the check fails, because problems show only where checked equals step; a step
    // not yet tried gets UNCHECKED instead.
    setChecked(step);
    if (!fields.check()) return;
    if (isLast) submit();
    else setStep(step + 1);
  }

  function goBackAStep() {
    // While the campaign is being sent, back neither changes the step nor leaves the form.
    if (busy) return;
    if (step > 0) setStep(step - 1);
    else goBack();
  }
  useBackButton(goBackAStep);

  // The key makes React build the screen anew for each step, so whatever a step keeps in its own
  // state is lost on leaving it. What has to last, like the draft and isUploading, therefore lives
  // out here.
  return (
    <BrandScreen
      key={step}
      sending={sending}
      eyebrow={`${ads.adsNewCampaign} · ${step + 1}/${STEPS}`}
      title={title}
      onBack={goBackAStep}
      contentStyle={styles.content}
      footer={
        <View style={pair.row}>
          {step > 0 && (
            <BrandButton
              variant="ghost"
              title={back}
              disabled={busy}
              onPress={goBackAStep}
              style={pair.half}
            />
          )}
          <BrandButton
            title={isLast ? strings.adsSubmit : next}
            disabled={isLast && isUploading}
            loading={busy}
            onPress={goOn}
            style={pair.half}
          />
        </View>
      }
    >
      <FieldProblems value={checked === step ? fields.shown : UNCHECKED}>
        <Step
          draft={draft}
          // An upload may end after the form was left.
          change={(fields) => isMounted() && setDraft((now) => ({ ...now, ...fields }))}
          isUploading={isUploading}
          setUploading={setUploading}
        />
      </FieldProblems>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ content: { gap: 16 } });
