/*
 * Chooses what a company page shows about the member's claim: its status, an offer to begin one,
 * or a retry when the claim could not be loaded. It also opens the claim flow over the page and
 * carries out a withdrawal. The claim is not copied into local state: it comes from `source`, and
 * changes go back through `takeClaim`, so the card and the flow show the same one.
 */
import { useState } from 'react';

import { isAsSeen } from '@/core/sending/isAsSeen';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInCompany } from '@/jobs/client/CorvInCompany';
import type { CompanyPage } from '@/jobs/company/useCompanyPage';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import { useSubmit } from '@/lib/useSubmit';
import { confirmAlert } from '@/platform/confirmAlert';
import { TextButton } from '@/ui/buttons/TextButton';
import { Notice } from '@/ui/states/Notice';
import { toast } from '@/ui/toast';

import { ClaimFlow } from './ClaimFlow';
import { ClaimStatusCard } from './ClaimStatusCard';
import { claimStrings } from './claimStrings';

interface Props {
  company: CorvInCompany;
  strings: CorvInStrings;
  source: CompanyPage;
}

/** The member's claim of a page, or the offer to make one while nobody manages it. */
export function ClaimSection({ company, strings, source }: Props) {
  const claimTexts = usePack(claimStrings);
  const { retry } = useStrings();
  const [isOpen, setOpen] = useState(false);
  // Null both when there is no claim and when there is no data yet, so the offer below also asks
  // for the `ready` status.
  const claim = source.claim.data ?? null;
  // A withdrawn claim counts as none, which lets the offer appear again.
  const hasClaim = claim !== null && claim.status !== 'withdrawn';
  // A missing value counts as no.
  const canClaim = company.canClaim === true;
  const openFlow = () => setOpen(true);

  // Asks, checks that the claim is still as shown, withdraws it and reloads. An error at any point
  // skips the rest and ends as a toast.
  const { submit: withdraw } = useSubmit(
    async () => {
      const isSure = await confirmAlert({
        title: strings.claimWithdraw,
        confirmText: strings.claimWithdraw,
        cancelText: strings.close,
        destructive: true,
      });
      // Declining ends here, with no request and no reload.
      if (!isSure) return;
      // The claim may have moved on since it was drawn, for instance by being approved. It is read
      // again and compared with `seen`, and the withdrawal is sent only if this comes out true.
      const isStanding = await isAsSeen({
        seen: claim,
        read: () => CorvIn.myClaim(company.id),
        show: source.takeClaim,
        // No claim, or one already withdrawn, means there is nothing left to withdraw.
        isDone: (now) => now === null || now.status === 'withdrawn',
      });
      if (isStanding) {
        // The answer goes into `source` at once, so the card disappears without waiting for the
        // reload.
        source.takeClaim(await CorvIn.withdrawClaim(company.id));
        toast.show(strings.claimWithdrawn);
      }
      // Runs also when the claim was not as seen, to bring the page up to date.
      await source.reload();
    },
    (error) => toast.show(corvinErrorText(strings, error)),
  );

  return (
    <>
      {hasClaim && (
        <ClaimStatusCard
          strings={strings}
          claimTexts={claimTexts}
          claim={claim}
          canClaim={canClaim}
          onContinue={openFlow}
          onNewClaim={openFlow}
          onWithdraw={withdraw}
        />
      )}
      {/* Until the claim is known, a second one could be begun. */}
      {!hasClaim && canClaim && source.claim.status === 'ready' && (
        <Notice message={strings.coAutoNote}>
          <TextButton title={strings.claimBtn} onPress={openFlow} />
        </Notice>
      )}
      {canClaim && source.claim.status === 'failed' && (
        <Notice tone="danger" message={strings.error}>
          <TextButton title={retry} onPress={() => void source.claim.reload()} />
        </Notice>
      )}
      {isOpen && (
        <ClaimFlow
          company={company}
          claim={claim}
          strings={strings}
          onClaimChanged={source.takeClaim}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  );
}
