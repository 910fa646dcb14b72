import { Product } from '@/core/api/Product';
import { Stores } from '@/core/api/Stores';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { readProductItems } from '@/market/product/readProduct';
import { readStores } from '@/market/store/StoreRecord';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { Loaded } from '@/ui/states/Loaded';

import { type CampaignDraft, DESTINATIONS } from './campaignDraft';
import type { StepProps } from './CampaignForm';
import { createStrings } from './createStrings';

const MAX_PRODUCTS = 100;

const OWN = {
  store: async () => readStores(await Stores.list()),
  product: async () =>
    readProductItems(await Product.sellerProducts({ page: 1, limit: MAX_PRODUCTS, status: 'Active' })),
};

/** Where a tap on the ad leads. */
export function DestinationField({ draft, change }: Pick<StepProps, 'draft' | 'change'>) {
  const strings = usePack(createStrings);
  const { destinationType, destination, postId = '' } = draft;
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
      {(destinationType === 'store' || destinationType === 'product') && (
        <OwnChoice
          key={destinationType}
          kind={destinationType}
          value={destination}
          onChange={(id) => change({ destination: id })}
        />
      )}
    </FieldFrame>
  );
}

interface OwnChoiceProps {
  kind: keyof typeof OWN;
  value: string;
  onChange: (id: string) => void;
}

function OwnChoice({ kind, value, onChange }: OwnChoiceProps) {
  const strings = usePack(createStrings);
  const own = useLoad<{ id: string; name: string }[]>(['ad-destinations', kind], OWN[kind]);
  return (
    <Loaded source={own}>
      {(items) => (
        <Dropdown
          search
          data={items}
          labelField="name"
          valueField="id"
          value={value}
          placeholder={kind === 'store' ? strings.adsChooseStore : strings.adsChooseProduct}
          onChange={({ id }) => onChange(id)}
        />
      )}
    </Loaded>
  );
}
