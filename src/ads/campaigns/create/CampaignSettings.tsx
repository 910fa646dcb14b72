/*
 * Keeps the draft of a new store campaign, turns it into the terms that are sent, and gives the
 * form a launch that is paid for. A launch first asks `mayHaveMoney`, then sends the campaign, and
 * ends either on the store's campaigns or with a toast that tells why it was refused. The draft,
 * the sending and the payment all go by the same key, `WHAT`.
 */
import { sumBy } from 'es-toolkit';

import { refusalText } from '@/ads/campaigns/campaignError';
import { campaignStrings } from '@/ads/campaigns/campaignStrings';
import { readFailure } from '@/core/http/readFailure';
import { usePayment } from '@/core/payment/usePayment';
import { useMake } from '@/core/sending/useMake';
import { store } from '@/core/store/store';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useTyped } from '@/lib/useTyped';
import { getConinsPrice, getUserBalances } from '@/money/banking/balanceThunks';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { toast } from '@/ui/toast';

import { EMPTY_SETTINGS, sentBudget, termsOf } from './settingsDraft';
import { SettingsForm } from './SettingsForm';
import { storeCampaigns } from './storeCampaigns';

/** The dollar value of all balances, once they are known. Other totals leave one of the tokens out. */
function balanceValue() {
  const { userBalances, coinPrices } = store.getState().bankingReducer;
  if (userBalances.length === 0 || coinPrices.length === 0) return undefined;
  // The token that pays for campaigns is a dollar, and no coin with a price.
  const prices = [...coinPrices, { code: 'RAVUD', rate: 1 }];
  // Tokens are put in upper case to match the price codes, so 500 rAVUD finds RAVUD and adds 500 ×
  // 1. A token without a price adds 0.
  return sumBy(
    userBalances,
    ({ token, amount }) =>
      Number(amount) * (prices.find(({ code }) => code === token.toUpperCase())?.rate ?? 0),
  );
}

/**
 * Both are needed, as `balanceValue` stays undefined while either list is empty.
 */
const loadBalances = () => Promise.all([store.dispatch(getConinsPrice()), store.dispatch(getUserBalances())]);

const dateText = (date: Date) => localDate(date, 'en').format('ddd MMM DD YYYY');

const WHAT = ['store-campaign'];

export function CampaignSettings() {
  const { save } = useStrings();
  const strings = usePack(campaignStrings);
  const { selectedProducts = [], selectedStores = [] } = useRouteParams(screens.campaignSettings) ?? {};
  const [draft, setDraft] = useTyped(WHAT, EMPTY_SETTINGS);
  const launch = useMake(storeCampaigns, WHAT);

  /** Nothing is sent for a seller whose balances are worth nothing. While they are unknown, the server decides. */
  async function mayHaveMoney() {
    // A value of 0 is loaded again as well as an unknown one, so that nobody is turned away
    // because of an old balance. If it is still undefined afterwards, it is not equal to 0 and the
    // launch goes on.
    if (!balanceValue()) await loadBalances();
    const isWorthless = balanceValue() === 0;
    if (isWorthless) toast.show(strings.noValue, toast.LONG);
    return !isWorthless;
  }

  const launchError = (error: unknown) =>
    Array.isArray(readFailure(error).body.message)
      ? strings.missingFields
      : refusalText(error, strings.launchFailed);

  // The budget stands after the spread, so the converted amount is the one that is sent: "٦,5"
  // becomes "6.5".
  const campaign = {
    ...termsOf(draft),
    budget: sentBudget(draft.budget),
    productIds: selectedProducts,
    storeIds: selectedStores,
  };
  const launching = usePayment({
    what: WHAT,
    terms: campaign,
    confirm: mayHaveMoney,
    send: () => launch(campaign),
    // Replacing takes the form off the stack, so going back from the campaigns does not lead to
    // one that has already been launched.
    onDone: () => replace(screens.advertisStore),
    onRefused: (error) => toast.show(launchError(error), toast.LONG),
  });

  return (
    <SettingsForm
      strings={strings}
      saveLabel={save}
      draft={draft}
      onChange={setDraft}
      dateText={dateText}
      launching={launching}
    />
  );
}
