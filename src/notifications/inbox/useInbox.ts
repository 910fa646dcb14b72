import { useState } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';

import { fetchInbox, type InboxKind, itemsOf } from './fetchInbox';
import { isProfessional } from './inboxLines';

const FIRST_SIZE = 1000;
const SIZE_STEP = 10;

/** `tabIndex` counts among these, whether or not a build shows them all. */
const ALL_TABS: InboxKind[] = ['all', 'fennik', 'zibbo', 'bank', 'corvin'];

/** The tabs, and the list of the chosen one. A notification names one each time that it opens them. */
export function useInbox(opening: { tabIndex?: number }) {
  const hasMarketTab = useFeature('zibboTab');
  const [hasProfessionalTab, setHasProfessionalTab] = useState(false);
  const [size, setSize] = useState(FIRST_SIZE);

  const tabs: InboxKind[] = ['all', 'fennik'];
  if (hasMarketTab) tabs.push('zibbo');
  if (isCryptoRewardsEnabled()) tabs.push('bank');
  if (hasProfessionalTab) tabs.push('corvin');
  const named = ALL_TABS[opening.tabIndex ?? 0] ?? 'all';
  const [chosen, setChosen] = useState(named);
  useOnChange(opening, () => setChosen(named));
  const tabIndex = Math.max(tabs.indexOf(chosen), 0);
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

  const selectTab = (place: number) => setChosen(tabs[place] ?? 'all');
  return { tabs, tabIndex, selectTab, kind, list, items, loadMore };
}
