/*
 * Shows one deal of a partner shop, with a footer that leads to the shop's own page. The route's
 * id and the user's region decide what is loaded; the deal then feeds the partner chip, the
 * details and the buy bar.
 */
import { openWebUrl } from '@/core/openWebUrl';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { affiliateCountry, type AffiliateDeal, affiliateProduct } from '@/market/home/affiliate/affiliateApi';
import { affiliateStrings } from '@/market/home/affiliate/affiliateStrings';
import { openAffiliateStore } from '@/market/home/affiliate/openAffiliate';
import { getRegion } from '@/money/region/regionStore';
import { extraScreens } from '@/navigation/extraScreens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { DealDetails } from './DealDetails';

function BuyBar({ deal: { buyUrl, partner } }: { deal: AffiliateDeal }) {
  const strings = usePack(affiliateStrings);
  const store = partner.name;
  // `useSubmit` supplies the busy flag that disables the button while the address is being opened.
  // The message appears only when there is an address and opening it gave a falsy result; a deal
  // without one ends quietly.
  const buy = useSubmit(async () => {
    if (buyUrl && !(await openWebUrl(buyUrl))) toast.show(strings.openError);
  });

  return (
    <>
      <Typography variant="caption" center>
        {fill(strings.disclosureLong, { store })}
      </Typography>
      <BrandButton
        role="link"
        title={`${fill(strings.buyOn, { store })} ↗`}
        accessibilityHint={strings.disclosure}
        disabled={buy.busy}
        onPress={() => buy.submit()}
      />
    </>
  );
}

export function AffiliateProductScreen() {
  const strings = usePack(affiliateStrings);
  const { id } = useRouteParams(extraScreens.affiliateProduct);
  // The country is read when the loader runs, not when the screen renders.
  const {
    data: deal,
    status,
    reload,
  } = useLoad([id], () => affiliateProduct(id, affiliateCountry(getRegion().country)));
  // Undefined until the deal has arrived. The chip needs a name that is not empty, as it is both
  // the label and part of what the partner's page is opened with.
  const partner = deal?.partner;

  // The details and the footer depend on the deal itself and not on the status, so they show
  // whenever there is data.
  return (
    <BrandScreen
      right={
        partner?.name ? (
          <Chip
            label={partner.name.toUpperCase()}
            trailingIcon="chevron-right"
            onPress={() => openAffiliateStore(partner.slug, partner.name)}
          />
        ) : null
      }
      footer={deal && <BuyBar deal={deal} />}
    >
      {status === 'failed' && <ErrorState title={strings.loadError} onRetry={reload} />}
      {status === 'loading' && <LoadingState />}
      {deal && <DealDetails deal={deal} />}
    </BrandScreen>
  );
}
