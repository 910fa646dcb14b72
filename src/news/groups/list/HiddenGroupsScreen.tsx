/*
 * Lists the groups that this phone knows, with the panel for creating or joining one below them.
 * The list comes from `listGroups` through `useLoad`, and `groups.reload` is shared: the panel
 * calls it after a success, and `useOnReturn` gets it for when the screen is watched again.
 * Pressing a row opens the chat of that group.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { groupStrings } from '@/news/groups/groupStrings';
import type { HiddenGroup } from '@/news/groups/store/HiddenGroup';
import { listGroups } from '@/news/groups/store/hiddenGroups';
import { FlashList } from '@/platform/FlashList';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';
import { Notice } from '@/ui/states/Notice';
import { P } from '@/ui/theme/P';

import { GroupPanel } from './GroupPanel';
import { useGroupPanel } from './useGroupPanel';

export function HiddenGroupsScreen() {
  const strings = usePack(groupStrings);
  const groups = useLoad(['hidden-groups'], listGroups);
  // An invite code in the route's parameters opens the panel for joining with the code filled in.
  const panel = useGroupPanel(useRouteParams(screens.corvNewsGroups), groups.reload);
  useOnReturn(useIsWatched(), groups.reload);

  // The list scrolls by itself, so the screen must not. The panel sits in the footer, outside
  // `Loaded`, and so does not depend on the list having loaded.
  return (
    <BrandScreen title={strings.groupsTitle} scroll={false} footer={<GroupPanel {...panel} />}>
      <Notice icon="shield" message={strings.e2eeNote} style={styles.note} />
      <Loaded source={groups}>
        {(data) => (
          <FlashList
            data={data}
            keyExtractor={({ groupPublicId }) => groupPublicId}
            renderItem={({ item }) => <GroupRow group={item} />}
            ListEmptyComponent={<EmptyState icon="lock" title={strings.noGroups} />}
          />
        )}
      </Loaded>
    </BrandScreen>
  );
}

/**
 * The group object also holds the keys and the member token. The row takes out just what it needs,
 * and only the id goes into the navigation.
 */
function GroupRow({ group: { groupPublicId, name, keyEpoch } }: { group: HiddenGroup }) {
  const strings = usePack(groupStrings);
  return (
    <ListRow
      title={name}
      subtitle={fill(strings.rowEncryptedEpoch, { epoch: keyEpoch })}
      subtitleLines={1}
      leading={
        <View style={styles.badge}>
          <Icon name="users" size={20} color={P.onYellow} />
        </View>
      }
      trailing={<Icon name="lock" size={16} color={P.mute} />}
      onPress={() => navigate(screens.corvNewsGroupChat, { groupPublicId })}
      style={styles.row}
    />
  );
}

/**
 * The badge's radius is half its side, 22 of 44, which makes it a circle.
 */
const styles = StyleSheet.create({
  note: { marginHorizontal: 16, marginVertical: 12 },
  row: { paddingHorizontal: 16 },
  badge: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.yellow,
  },
});
