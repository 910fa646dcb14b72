/*
 * Fills the settings form from a completed campaign and launches it again under its own id. Before
 * paying, it checks that the campaign still stands as the seller saw it and that its store may
 * advertise. If the answer to the launch is lost, the list of campaigns is searched for the
 * renewed one.
 */
import { useState } from 'react';

import { campaignError } from '@/ads/campaigns/campaignError';
import { campaignStrings } from '@/ads/campaigns/campaignStrings';
import { Advertise } from '@/core/api/Advertise';
import { Stores } from '@/core/api/Stores';
import { phoneDate } from '@/core/format/phoneDates';
import { usePayment } from '@/core/payment/usePayment';
import { answerOr } from '@/core/sending/answerOr';
import { useAtStake } from '@/lib/useAtStake';
import { readStores } from '@/market/store/StoreRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { toast } from '@/ui/toast';

import { mayAdvertise } from './mayAdvertise';
import { renewalOf, settingsOf } from './settingsDraft';
import { SettingsForm } from './SettingsForm';
import { fetchStoreCampaigns, isStandingAsSeen } from './storeCampaigns';

/** This form and its toast stay English. */
const TEXTS = campaignStrings.in('en');
const SAVE = 'Save';
const DONE = 'Campaign created successfully';

/** Runs a completed campaign again, for the same products or stores. */
export function Reactivatedata() {
  const { productData: campaign } = useRouteParams(screens.Reactivatedata);
  const [draft, setDraft] = useState(() => settingsOf(campaign));
  const terms = renewalOf(draft);
  // The id keeps the payment for this campaign apart from that for another one, or for a new one.
  const what = ['store-campaign', campaign.id];
  useAtStake(what, draft);

  // The id alone proves nothing, because the completed campaign already has it. Only an active
  // status together with the budget just sent shows that the renewal went through.
  const findRunning = async () =>
    (await fetchStoreCampaigns()).find(
      ({ id, status, budget }) => id === campaign.id && status === 'Active' && budget === terms.budget,
    );

  /** The campaign tells its store by name only, and of its products nothing. */
  async function isSeen() {
    if (!campaign.store) return true;
    // The store is looked up by its name. If none matches, the launch goes on; if one does,
    // `mayAdvertise` decides and shows the reason itself when it says no.
    const advertised = readStores(await Stores.list()).find(({ name }) => name === campaign.store?.name);
    return !advertised || mayAdvertise(advertised);
  }

  const launching = usePayment({
    what,
    terms,
    // The store is only looked at once the campaign has passed the first check, so a seller gets
    // no toast about a store for a campaign that has changed meanwhile.
    confirm: async () =>
      (await isStandingAsSeen(campaign, () => navigate(screens.advertisStore))) && isSeen(),
    // Whoever was told to try again might pay its first day twice.
    send: () => answerOr(Advertise.reactiveCampaign(campaign.id, terms), findRunning),
    onDone() {
      toast.show(DONE);
      navigate(screens.advertisStore);
    },
    onRefused: (error) => toast.show(campaignError(error), toast.LONG),
  });

  return (
    <SettingsForm
      strings={TEXTS}
      saveLabel={SAVE}
      draft={draft}
      onChange={setDraft}
      dateText={phoneDate}
      launching={launching}
    />
  );
}
