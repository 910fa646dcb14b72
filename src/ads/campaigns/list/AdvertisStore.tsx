/*
 * Lists the seller's campaigns under status tabs and a search field, with a button that starts a
 * new one. The source fetches rows for the limit it is given, and the tab and the search then
 * narrow the fetched rows on the device. Which row is expanded is held here, so the rows keep no
 * state of their own. A row's actions get the source's reload, so a change shows up in the same
 * list.
 */
import { compact } from 'es-toolkit';
import { useState } from 'react';

import { isShown, TABS } from '@/ads/campaigns/campaignStatus';
import { campaignStrings } from '@/ads/campaigns/campaignStrings';
import { storeCampaigns } from '@/ads/campaigns/create/storeCampaigns';
import { readStoreCampaign } from '@/ads/campaigns/StoreCampaign';
import { TabSwitch } from '@/components/status/TabSwitch';
import { Advertise } from '@/core/api/Advertise';
import { usePack } from '@/i18n/usePack';
import { readRows } from '@/lib/read';
import { useGrowingList } from '@/lib/useGrowingList';
import { useOnReturn } from '@/lib/useOnReturn';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { IconButton } from '@/ui/buttons/IconButton';
import { PagedList } from '@/ui/list/PagedList';
import { SearchInput } from '@/ui/list/SearchInput';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { CampaignRow } from './CampaignRow';

/**
 * Object.keys is typed as plain strings, so the cast is what lets a pressed tab's name index TABS
 * again.
 */
const TAB_NAMES = Object.keys(TABS) as (keyof typeof TABS)[];

/** The seller's campaigns for products and stores. */
export function AdvertisStore() {
  const strings = usePack(campaignStrings);
  // Holds the value that TABS gives for a tab, not the tab's name.
  const [filter, setFilter] = useState('');
  const [search, setSearch] = useState('');
  // A single id, so opening one row closes the one open before. Being an id and not a campaign, it
  // still matches after a reload has replaced the objects.
  const [expandedId, setExpandedId] = useState<string>();
  const source = useGrowingList(['store-campaigns'], async (limit) => {
    // The page stays 1 and only the limit varies, so each load reads the list again from its top.
    const campaigns = readRows(await Advertise.getAdvertises(1, limit), readStoreCampaign);
    // Once the seller has found the campaign of a lost launch, the next one is new, though it be the same.
    void storeCampaigns.noteSeen(compact(campaigns).map(({ id }) => id));
    // The rows go back as they were read, with any empty entries. Only the ids noted above leave
    // those out.
    return campaigns;
  });
  // A campaign may have been made or renewed on a screen opened from here, so the list is read
  // again on return.
  useOnReturn(useIsWatched(), source.reload);
  const create = () => navigate(screens.campaignType);

  // Expanding a row changes none of the items, so extraData is what tells the list to draw its
  // rows again.
  return (
    <BrandScreen
      title={strings.advertsing}
      scroll={false}
      right={<IconButton icon="plus" label={strings.newCampaign} onPress={create} />}
    >
      <TabSwitch brand tabs={TAB_NAMES} onPress={(name) => setFilter(TABS[name])} />
      <SearchInput
        value={search}
        onChangeText={setSearch}
        placeholder={strings.searchItems}
        style={{ marginHorizontal: 16, marginTop: 6, marginBottom: 16 }}
      />
      <PagedList
        source={source}
        items={source.items.filter((campaign) => isShown(campaign, filter, search))}
        extraData={expandedId}
        search={search}
        empty={
          <EmptyState
            icon="volume-2"
            title={strings.noCampaigns}
            action={{ label: strings.newCampaign, onPress: create }}
          />
        }
        renderItem={({ item }) => (
          <CampaignRow
            key={item.id}
            campaign={item}
            isExpanded={item.id === expandedId}
            onToggle={() => setExpandedId(item.id === expandedId ? undefined : item.id)}
            onChange={source.reload}
          />
        )}
      />
    </BrandScreen>
  );
}
