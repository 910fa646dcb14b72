/*
 * Creates an ad account at the press of a button and then has the parent load again, which puts
 * the account card in place of this one. A lost answer is not taken for a failure until the server
 * has been asked.
 */
import { AdsManager } from '@/ads/manager/AdsManager';
import { adsStrings } from '@/ads/manager/adsStrings';
import { alertAdsError } from '@/ads/manager/alertAdsError';
import { isRefusal } from '@/core/http/readFailure';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { Typography } from '@/ui/text/Typography';

/** Offers an ad account to a member who has none. */
export function StartCard({ onCreated }: { onCreated: () => Promise<void> }) {
  const strings = usePack(adsStrings);
  const me = useCurrentUser();
  // A refusal is alerted at once. After any other error the accounts are fetched: one or more
  // means that the creation worked, and none throws the first error.
  const create = useSubmit(async () => {
    try {
      // With || an empty full name falls through to the username too.
      await AdsManager.createAccount(me?.fullName || me?.username || 'Corvanta');
    } catch (error) {
      // It may be there although no answer came.
      if (isRefusal(error) || (await AdsManager.accounts()).length === 0) throw error;
    }
    // Awaited, so the button stays busy until the page has loaded the account.
    await onCreated();
  }, alertAdsError);

  return (
    <Card style={{ gap: 12 }}>
      <Typography variant="eyebrow" color="redText">
        {strings.adsStart}
      </Typography>
      <Typography role="heading" variant="display" style={{ fontSize: 28, lineHeight: 37 }}>
        {strings.adsPromote}
      </Typography>
      <Typography>{strings.adsIntro}</Typography>
      <BrandButton title={strings.adsCreateAccount} loading={create.busy} onPress={create.submit} />
    </Card>
  );
}
