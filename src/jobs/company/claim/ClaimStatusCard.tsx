/*
 * Shows a claim according to its status and offers the actions that fit it. A pending claim gets a
 * strip of three dots, drawn differently for manual claims and for those with an address at the
 * domain. The card changes nothing itself: continuing, claiming anew and withdrawing are callbacks
 * of the parent. Withdrawing is offered only while the claim is pending or needs information.
 */
import type { ReactNode } from 'react';

import type { CompanyClaim } from '@/jobs/client/CompanyClaim';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { docsOk, isManual } from './claimStep';
import type { ClaimStrings } from './claimStrings';
import { StepDot } from './StepDot';

interface Props {
  strings: CorvInStrings;
  claimTexts: ClaimStrings;
  claim: CompanyClaim;
  /** The member may start a new claim. */
  canClaim: boolean;
  onContinue: () => void;
  onNewClaim: () => void;
  onWithdraw: () => void;
}

/** Where the member's claim of a page stands, and what they can do next. A withdrawn claim shows nothing. */
export function ClaimStatusCard(props: Props) {
  const { strings, claimTexts, claim, canClaim, onContinue, onNewClaim, onWithdraw } = props;
  const { reviewNote, infoRequest } = claim;
  // Built once, for the two statuses that offer it.
  const withdraw = <TextButton underlined title={strings.claimWithdraw} onPress={onWithdraw} />;

  // Each case returns, so nothing falls through to the next.
  switch (claim.status) {
    case 'pending': {
      // Only a manual claim can get the "in review" title, and only once its address is verified.
      // A domain claim keeps the pending title throughout, even with all its documents in.
      const isInReview = isManual(claim) && claim.emailVerified;
      return (
        <Frame title={isInReview ? claimTexts.inReview : strings.claimPending}>
          {isManual(claim) ? <ManualProgress {...props} /> : <DomainProgress {...props} />}
          {withdraw}
        </Frame>
      );
    }
    // The specific request is shown if there is one, else the reviewers' note. The button leads
    // back into the same claim.
    case 'needs_info':
      return (
        <Frame title={claimTexts.needsInfo} isAlert>
          <Typography>{claimTexts.needsInfoSub}</Typography>
          {(infoRequest ?? reviewNote) && (
            <Typography variant="strong">{infoRequest ?? reviewNote}</Typography>
          )}
          <BrandButton title={claimTexts.update} onPress={onContinue} />
          {withdraw}
        </Frame>
      );
    // Ends this claim, so it can't be continued or withdrawn. A new one is offered only if the
    // company allows it.
    case 'rejected':
      return (
        <Frame title={strings.claimRejected} isAlert>
          {reviewNote && (
            <Typography>
              <Typography variant="strong">{strings.claimReason}</Typography>: {reviewNote}
            </Typography>
          )}
          {canClaim && <BrandButton variant="secondary" title={strings.claimNew} onPress={onNewClaim} />}
        </Frame>
      );
    // A note can come with an approval as well; nothing is left to do.
    case 'approved':
      return (
        <Frame title={strings.claimApproved}>
          {reviewNote && <Typography variant="caption">{reviewNote}</Typography>}
        </Frame>
      );
    // `ClaimSection` already leaves out the card for this status; the case keeps the switch
    // complete.
    case 'withdrawn':
      return null;
  }
}

/** An address that is not at the domain: the reviewers need no documents, but a register extract helps. */
function ManualProgress({ strings, claimTexts, claim, onContinue }: Props) {
  const { emailVerified, documents } = claim;
  return (
    <>
      <View style={styles.steps}>
        <StepDot done={emailVerified} active={!emailVerified} label={strings.claimStepEmail} />
        <StepDot done={documents.registry} active={false} label={claimTexts.docOptional} />
        <StepDot done={false} active={emailVerified} label={strings.claimStepReview} />
      </View>
      {emailVerified ? (
        <>
          <Typography>{claimTexts.inReviewSub}</Typography>
          {!documents.registry && (
            <BrandButton variant="secondary" title={claimTexts.addDoc} onPress={onContinue} />
          )}
        </>
      ) : (
        <BrandButton title={strings.claimContinue} onPress={onContinue} />
      )}
    </>
  );
}

/**
 * Here the documents are required, so the review becomes active only when the address is verified
 * and `docsOk` accepts them. Verified but incomplete gives done, active, to come. The button to
 * continue stays until both are fulfilled.
 */
function DomainProgress({ strings, claim, onContinue }: Props) {
  const { emailVerified } = claim;
  // Decides both the dots and whether the member still has something to do.
  const isComplete = docsOk(claim.documents);
  return (
    <>
      <View style={styles.steps}>
        <StepDot done={emailVerified} active={!emailVerified} label={strings.claimStepEmail} />
        <StepDot done={isComplete} active={emailVerified && !isComplete} label={strings.claimStepDocs} />
        <StepDot done={false} active={emailVerified && isComplete} label={strings.claimStepReview} />
      </View>
      {emailVerified && isComplete ? (
        <Typography>{strings.claimPendingSub}</Typography>
      ) : (
        <BrandButton title={strings.claimContinue} onPress={onContinue} />
      )}
    </>
  );
}

/**
 * The common card around each status. `isAlert` turns its border to the danger colour, for the
 * statuses that carry bad news or ask something of the member.
 */
const Frame = ({ title, isAlert, children }: { title: string; isAlert?: boolean; children: ReactNode }) => (
  <Card style={[styles.card, isAlert && styles.alert]}>
    <Typography role="heading" variant="heading">
      {title}
    </Typography>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: 12 },
  alert: { borderColor: P.danger },
  steps: { flexDirection: 'row' },
});
