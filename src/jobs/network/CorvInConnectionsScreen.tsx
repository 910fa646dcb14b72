/*
 * Shows the member's network in three tabs: connections, open requests, and a search for others.
 * useNetwork is called here and not in the tabs, so both lists feed the counts in the tab labels
 * whichever tab is open, and an accepted request can show in both. Only the selected tab's content
 * is mounted, which is why the search text lives here too.
 */
import { useState } from 'react';

import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { PagedList } from '@/ui/list/PagedList';
import { TabStrip } from '@/ui/list/TabStrip';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { Discover } from './Discover';
import { PersonRow } from './PersonRow';
import { RequestRow } from './RequestRow';
import { useNetwork } from './useNetwork';

type NetworkTab = 'connections' | 'requests' | 'discover';

/** Nothing until it is known, which is not the same as none. */
const countOf = ({ status, items, hasMore }: ReturnType<typeof useNetwork>['requests']) =>
  status === 'ready' ? ` (${items.length}${hasMore ? '+' : ''})` : '';

/** The member's professional network, who asks to join it, and a search for more. */
export function CorvInConnectionsScreen() {
  const strings = useCorvInStrings();
  const [tab, setTab] = useState<NetworkTab>('connections');
  // Discover unmounts when another tab is chosen, so text kept inside it would be lost.
  const [query, setQuery] = useState('');
  const { connections, requests, accept, decline, isAnswering, catchUp } = useNetwork();
  // Other screens can be opened from the rows, so the lists catch up when the member comes back to
  // this one.
  useOnReturn(useIsWatched(), catchUp);

  // A loaded list of 50 with more to come is labelled (50+), a complete one of 53 is (53), and an
  // empty one is (0). While a list is loading or has failed, its label has no number.
  return (
    <BrandScreen title={strings.networkTitle} scroll={false}>
      <TabStrip<NetworkTab>
        tabs={[
          { key: 'connections', label: `${strings.connectionsTab}${countOf(connections)}` },
          { key: 'requests', label: `${strings.requestsTab}${countOf(requests)}` },
          { key: 'discover', label: strings.discoverTab },
        ]}
        selected={tab}
        onSelect={setTab}
      />
      {tab === 'connections' && (
        <PagedList
          source={connections}
          empty={
            <EmptyState
              icon="users"
              title={strings.noConnections}
              action={{ label: strings.discoverTab, onPress: () => setTab('discover') }}
            />
          }
          renderItem={({ item }) => <PersonRow person={item} subtitle={item.headline} />}
          contentContainerStyle={styles.list}
        />
      )}
      {tab === 'requests' && (
        <PagedList
          source={requests}
          empty={<EmptyState icon="user-check" title={strings.noRequests} />}
          renderItem={({ item }) => (
            <RequestRow person={item} busy={isAnswering(item.id)} onAccept={accept} onDecline={decline} />
          )}
          contentContainerStyle={styles.list}
        />
      )}
      {tab === 'discover' && <Discover query={query} onChangeQuery={setQuery} />}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ list: { paddingHorizontal: 16, paddingVertical: 8 } });
