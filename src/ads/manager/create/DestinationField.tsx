/*
 * Lets the member choose the kind of destination and then the link, store or product itself. Both
 * choices live in the draft as destinationType and destination, and a change of kind resets
 * destination in the same patch, so that a typed link is never left behind as a store id. Stores
 * come in one load, products page by page, and both end up in the same searchable dropdown.
 */
import { type ComponentProps, useEffect } from 'react';

import { fetchActiveProducts } from '@/ads/fetchActiveProducts';
import { Stores } from '@/core/api/Stores';
import { usePack } from '@/i18n/usePack';
import { useFailure } from '@/lib/useFailure';
import { useLoad } from '@/lib/useLoad';
import { usePagedList } from '@/lib/usePagedList';
import { isOnMarket, readStores } from '@/market/store/StoreRecord';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { Loaded } from '@/ui/states/Loaded';

import { type CampaignDraft, DESTINATIONS } from './campaignDraft';
import type { StepProps } from './CampaignForm';
import { createStrings } from './createStrings';

/** Where a tap on the ad leads. */
export function DestinationField({ draft, change }: Pick<StepProps, 'draft' | 'change'>) {
  const strings = usePack(createStrings);
  // postId stays in the draft when another kind is chosen. That is how a return to 'post' can
  // restore the id, while the other kinds start with an empty destination.
  const { destinationType, destination, postId = '' } = draft;
  const choose = (id: string) => change({ destination: id });
  // 'post' is offered only when the draft began from a post, since there is no picker for posts
  // here. Without a postId the other four kinds remain.
  const offered = DESTINATIONS.filter((type) => type !== 'post' || postId);

  return (
    <FieldFrame required field="destination" label={strings.adsDestination}>
      <BrandSegmented<CampaignDraft['destinationType']>
        options={offered.map((value) => ({ value, label: strings[`adsDest_${value}`] }))}
        value={destinationType}
        onChange={(type) => change({ destinationType: type, destination: type === 'post' ? postId : '' })}
      />
      {destinationType === 'url' && (
        <BrandField
          placeholder="https://"
          accessibilityLabel={strings.adsDest_url}
          keyboardType="url"
          autoCapitalize="none"
          autoCorrect={false}
          value={destination}
          onChangeText={(text) => change({ destination: text })}
        />
      )}
      {destinationType === 'store' && <OwnStore value={destination} onChange={choose} />}
      {destinationType === 'product' && <OwnProduct value={destination} onChange={choose} />}
    </FieldFrame>
  );
}

type ChoiceProps = Pick<OwnChoiceProps, 'value' | 'onChange'>;

function OwnStore(choice: ChoiceProps) {
  const { adsChooseStore } = usePack(createStrings);
  // Stores that fail isOnMarket are left out, so they cannot be chosen as a destination.
  const stores = useLoad(['ad-stores'], async () => readStores(await Stores.list()).filter(isOnMarket));
  return <OwnChoice {...choice} source={stores} placeholder={adsChooseStore} />;
}

/** Those of a large shop come one page after another. Meanwhile the newest can be chosen. */
function OwnProduct(choice: ChoiceProps) {
  const { adsChooseProduct } = usePack(createStrings);
  const products = usePagedList(['ad-products'], fetchActiveProducts);
  const { items, status, error, reload, hasMore, loadingMore, moreFailed, loadMore } = products;
  // True only when another page exists, none is on its way and the last one did not fail. The last
  // condition keeps the effect from asking again and again after a failure.
  const goesOn = hasMore && !loadingMore && !moreFailed;
  // Each page that arrives changes items, which runs the effect again and asks for the next one
  // until hasMore is false. Without items among the dependencies, the chain could stop when goesOn
  // is true both before and after a page.
  useEffect(() => {
    if (goesOn) void loadMore();
  }, [goesOn, loadMore, items]);
  // Nothing here offers to ask for the older ones again.
  useFailure(moreFailed ? error : undefined, loadMore, false);
  // Items are handed on as soon as the status is 'ready', not when the last page is in, so the
  // dropdown grows while it is already usable.
  const source = { status, error, reload, data: status === 'ready' ? items : undefined };
  return <OwnChoice {...choice} source={source} placeholder={adsChooseProduct} />;
}

/**
 * The source is typed after what Loaded accepts, so a plain load and the object built from the
 * paged list both fit. The items need no more than an id and a name.
 */
interface OwnChoiceProps {
  source: ComponentProps<typeof Loaded<readonly { id: string; name: string }[]>>['source'];
  placeholder: string;
  value: string;
  onChange: (id: string) => void;
}

/**
 * onChange is taken out of the rest because the dropdown reports the whole item, while the draft
 * keeps only its id. The remaining props, value and placeholder, pass through unchanged.
 */
function OwnChoice({ source, onChange, ...choice }: OwnChoiceProps) {
  return (
    <FieldFrame>
      <Loaded source={source}>
        {(items) => (
          <Dropdown
            {...choice}
            search
            data={items}
            labelField="name"
            valueField="id"
            onChange={({ id }) => onChange(id)}
          />
        )}
      </Loaded>
    </FieldFrame>
  );
}
