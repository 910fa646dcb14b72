import type { NavigationAction } from '@react-navigation/native';

import { getFeature } from '@/config/appConfigStore';
import { openAsBuyer } from '@/core/store/switchSide';
import { isRecord, readRecord } from '@/lib/read';
import { navigateByName } from '@/navigation/navigate';

import { tabsFor } from './tabs';

/** For a move to a tab that the bar lacks, such as a story's push in seller mode. Tells whether the buyer has that tab. */
export function openBuyerTab({ payload }: NavigationAction): boolean {
  const { name, params } = readRecord(payload);
  const tab = tabsFor({ isSeller: false, hasMarketTab: getFeature('zibboTab') }).find(
    (it) => it.name === name,
  );
  if (tab) openAsBuyer(() => navigateByName(tab.name, isRecord(params) ? params : undefined));
  return tab !== undefined;
}
