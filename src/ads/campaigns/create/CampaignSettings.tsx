import { sumBy } from 'es-toolkit';
import { useEffect, useState } from 'react';

import { campaignStrings } from '@/ads/campaigns/campaignStrings';
import { Advertise } from '@/core/api/Advertise';
import { readFailure } from '@/core/http/readFailure';
import { usePayment } from '@/core/payment/usePayment';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { getConinsPrice, getUserBalances } from '@/money/banking/balanceThunks';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { toast } from '@/ui/toast';

import { EMPTY_SETTINGS, termsOf } from './settingsDraft';
import { SettingsForm } from './SettingsForm';

/** The dollar value of all balances. Other totals leave one of the tokens out. */
const useBalanceValue = () =>
  useAppSelector(({ bankingReducer: { userBalances, coinPrices } }) =>
    sumBy(
      userBalances,
      ({ token, amount }) =>
        Number(amount) * (coinPrices.find(({ code }) => code === token.toUpperCase())?.rate ?? 0),
    ),
  );

const dateText = (date: Date) => localDate(date, 'en').format('ddd MMM DD YYYY');

export function CampaignSettings() {
  const { save } = useStrings();
  const strings = usePack(campaignStrings);
  const { selectedProducts = [], selectedStores = [] } = useRouteParams(screens.campaignSettings) ?? {};
  const [draft, setDraft] = useState(EMPTY_SETTINGS);
  const value = useBalanceValue();
  const dispatch = useAppDispatch();

  useEffect(() => {
    void dispatch(getConinsPrice());
    void dispatch(getUserBalances());
  }, [dispatch]);

  function refusalText(error: unknown) {
    const { body, serverMessage } = readFailure(error);
    if (Array.isArray(body.message)) return strings.missingFields;
    if (serverMessage === 'BALANCE_NOT_ENOUGH') return strings.balanceNotEnough;
    return serverMessage ?? strings.launchFailed;
  }

  const campaign = {
    ...termsOf(draft),
    budget: draft.budget,
    productIds: selectedProducts,
    storeIds: selectedStores,
  };
  const { pay, busy } = usePayment({
    what: ['store-campaign'],
    terms: campaign,
    send: () => Advertise.createAdvertise(campaign),
    onDone: () => replace(screens.advertisStore),
    onRefused: (error) => toast.show(refusalText(error), toast.LONG),
  });

  return (
    <SettingsForm
      strings={strings}
      saveLabel={save}
      draft={draft}
      onChange={setDraft}
      dateText={dateText}
      busy={busy}
      onLaunch={() => (value === 0 ? toast.show(strings.noValue, toast.LONG) : pay())}
    />
  );
}
