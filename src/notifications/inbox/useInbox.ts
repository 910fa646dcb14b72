import { useState } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';

import { fetchInbox, type InboxKind, itemsOf } from './fetchInbox';
import { isProfessional } from './inboxLines';

const FIRST_SIZE = 1000;
const SIZE_STEP = 10;

/** The tabs, and the list of the chosen one. A `firstTab` past the last tab shows the general list. */
export function useInbox(firstTab = 0) {
  const hasMarketTab = useFeature('zibboTab');
  const [hasProfessionalTab, setHasProfessionalTab] = useState(false);
  const [tabIndex, selectTab] = useState(firstTab);
  const [size, setSize] = useState(FIRST_SIZE);

  const tabs: InboxKind[] = ['all', 'fennik'];
  if (hasMarketTab) tabs.push('zibbo');
  if (isCryptoRewardsEnabled()) tabs.push('bank');
  if (hasProfessionalTab) tabs.push('corvin');
  const kind = tabs[tabIndex] ?? 'all';

  const list = useLoad(['inbox', kind], () => fetchInbox(kind, size));
  useOnChange(size, list.refresh);

  const items = itemsOf(list.data);
  if (!hasProfessionalTab && (kind === 'all' || kind === 'fennik') && items.some(isProfessional))
    setHasProfessionalTab(true);

  /** An answer shorter than what was asked for is already the whole list. */
  function loadMore() {
    if (items.length >= size) setSize(size + SIZE_STEP);
  }

  return { tabs, tabIndex, selectTab, kind, list, items, loadMore };
}
