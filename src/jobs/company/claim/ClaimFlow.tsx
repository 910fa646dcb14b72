/*
 * Runs the steps of claiming a company page inside one modal form. `useClaimFlow` holds the
 * current step, the problem and the sending; this component draws the strip of steps and the one
 * step that is current. The steps get the flow itself and call back into it, and a changed claim
 * travels up through `onClaimChanged` to return as the `claim` prop.
 */
import type { CompanyClaim } from '@/jobs/client/CompanyClaim';
import type { CorvInCompany } from '@/jobs/client/CorvInCompany';
import { ModalPage } from '@/jobs/company/ModalPage';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { Notice } from '@/ui/states/Notice';

import { ClaimCodeStep } from './ClaimCodeStep';
import { ClaimDocsStep } from './ClaimDocsStep';
import { ClaimFormStep } from './ClaimFormStep';
import { type ClaimStep, isManual } from './claimStep';
import { StepDot } from './StepDot';
import { type ClaimFlowState, useClaimFlow } from './useClaimFlow';

/**
 * The order matters: the strip takes a step's place in this list to tell what is done.
 */
const STEPS: readonly ClaimStep[] = ['form', 'code', 'docs', 'done'];

interface Props {
  company: CorvInCompany;
  /**
   * Null before a claim exists. The documents and the final step need one and render nothing
   * without it.
   */
  claim: CompanyClaim | null;
  strings: CorvInStrings;
  onClaimChanged: (claim: CompanyClaim | null) => void;
  onClose: () => void;
}

/** The way to manage a page: the member's data, their work address, the documents, and the wait for the reviewers. */
export function ClaimFlow({ company, claim, strings, onClaimChanged, onClose }: Props) {
  // The only instance of the flow state, shared by the strip, the notice and the steps, so that
  // they agree on the step.
  const flow = useClaimFlow({ company, claim, strings, onClaimChanged });

  return (
    <ModalPage title={strings.claimTitle} sending={flow.sending} onClose={onClose}>
      <StepStrip flow={flow} strings={strings} />
      {flow.problem && <Notice tone="danger" message={flow.problem} />}
      <View style={styles.step}>
        {flow.step === 'form' && <ClaimFormStep strings={strings} flow={flow} />}
        {flow.step === 'code' && <ClaimCodeStep flow={flow} />}
        {flow.step === 'docs' && claim && <ClaimDocsStep claim={claim} strings={strings} flow={flow} />}
        {flow.step === 'done' && claim && (
          <EmptyState
            icon="check-circle"
            title={isManual(claim) ? flow.claimTexts.inReview : strings.claimPending}
            subtitle={isManual(claim) ? flow.claimTexts.inReviewSub : strings.claimPendingSub}
            action={{ label: strings.close, onPress: onClose }}
          />
        )}
      </View>
    </ModalPage>
  );
}

/**
 * Draws all steps, whichever is current.
 */
function StepStrip({ flow, strings }: { flow: ClaimFlowState; strings: CorvInStrings }) {
  const labels: Record<ClaimStep, string> = {
    form: flow.claimTexts.stepForm,
    code: strings.claimStepEmail,
    docs: strings.claimStepDocs,
    done: strings.claimStepReview,
  };
  // Steps before this place are done and the one at it is active. For `docs` the place is 2, so
  // `form` and `code` are done, `docs` is active and `done` is to come. At the last step the final
  // dot is active, not checked, as the review is still open.
  const place = STEPS.indexOf(flow.step);
  return (
    <View style={styles.strip}>
      {STEPS.map((step, index) => (
        <StepDot key={step} done={index < place} active={index === place} label={labels[step]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', paddingVertical: 12 },
  step: { gap: 12, paddingTop: 8 },
});
