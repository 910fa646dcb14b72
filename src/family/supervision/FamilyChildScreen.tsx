/*
 * Shows one supervised child to a parent in tabs, of which just the chosen one is mounted. The
 * overview is loaded here rather than in its tab, since the title takes the username from it and
 * the requests tab its count. The other tabs get the child's id and load for themselves. When a
 * request has been decided, the overview is loaded again so that the count follows.
 */
import { useState } from 'react';

import { useFailureToast } from '@/family/extras/useFailureToast';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { ChildChats } from './child/ChildChats';
import { ChildLog } from './child/ChildLog';
import { ChildSummary } from './child/ChildSummary';
import { Contacts } from './child/Contacts';
import { Requests } from './child/Requests';
import { Family } from './Family';
import { familyError } from './familyError';
import { familyStrings } from './familyStrings';

/**
 * Each value is also the name of its text in `familyStrings`, so a new tab needs a text of the
 * same name and a line of its own in the markup.
 */
const TABS = ['overview', 'requests', 'contacts', 'chats', 'log'] as const;

/** How a parent looks after one child. The child sees each look, so a tab loads only when it is chosen. */
export function FamilyChildScreen() {
  const strings = usePack(familyStrings);
  const { childId, linkId, username } = useRouteParams(screens.familyChild);
  const [tab, setTab] = useState<(typeof TABS)[number]>('overview');
  const overview = useLoad([childId], () => Family.overview(childId));
  const reload = useFailureToast(overview, familyError);
  const shownName = overview.data?.username ?? username;
  // Zero while the overview is unknown. With 3 pending the label ends in (3), with 0 it is the
  // bare text.
  const pending = overview.data?.counts.pendingRequests ?? 0;

  return (
    <BrandScreen title={shownName ? `@${shownName}` : ''} eyebrow={strings.title} scroll={false}>
      <BrandSegmented
        scroll
        options={TABS.map((value) => ({
          value,
          label: value === 'requests' && pending > 0 ? `${strings.requests} (${pending})` : strings[value],
        }))}
        value={tab}
        onChange={setTab}
      />
      {tab === 'overview' && <ChildSummary overview={overview} linkId={linkId} />}
      {tab === 'requests' && <Requests childId={childId} onDecided={reload} />}
      {tab === 'contacts' && <Contacts childId={childId} />}
      {tab === 'chats' && <ChildChats childId={childId} />}
      {tab === 'log' && <ChildLog childId={childId} />}
    </BrandScreen>
  );
}
