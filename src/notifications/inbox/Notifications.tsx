/*
 * Assembles the notification screen: tabs, follow requests, announcements and the list of the
 * chosen tab. `useInbox` owns the tab and its list, and the other hooks build on that list to mark
 * it as read, refresh it after an action and find the notification named by the route. The route
 * parameters in `opening` feed the inbox, the announcements and the opening of that notification.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { sameId } from '@/lib/sameId';
import { useLoad } from '@/lib/useLoad';
import { useNewest } from '@/lib/useNewest';
import { useOnChange } from '@/lib/useOnChange';
import { useOnReturn } from '@/lib/useOnReturn';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useOnOpening } from '@/navigation/useOnOpening';
import { useRouteParams } from '@/navigation/useRouteParams';
import { AnnouncementCards } from '@/notifications/announcements/AnnouncementCards';
import { AnnouncementDetail } from '@/notifications/announcements/AnnouncementDetail';
import { useAnnouncements } from '@/notifications/announcements/useAnnouncements';
import { getFollowRequests } from '@/social/profile/requests/followRequestsApi';
import { Chip } from '@/ui/buttons/Chip';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { InboxList } from './InboxList';
import { inboxStrings } from './inboxStrings';
import { rowActions } from './rowActions';
import { useInbox } from './useInbox';
import { useReadState } from './useReadState';

/**
 * Maps each tab to its key in `inboxStrings`, where the spelling can differ, as in 'Bank' and
 * 'corvIn'. `as const` keeps the keys literal, so a wrong one fails the type check.
 */
const TAB_LABELS = { all: 'all', fennik: 'fennik', zibbo: 'zibbo', bank: 'Bank', corvin: 'corvIn' } as const;

export function Notifications() {
  const strings = usePack(inboxStrings);
  const { notifications } = useStrings();
  const opening = useRouteParams(screens.notificationScreens);
  const { tabs, tabIndex, selectTab, kind, list, items, loadMore } = useInbox(opening);
  const markAllAsRead = useReadState(list);
  const announcements = useAnnouncements(opening);
  // The member may have chosen another tab by then.
  const shown = useNewest(list);
  // `shown()` is called when the refresh happens, not when the actions are built. After a deletion
  // begun on "all" and a move to "fennik", the refresh goes to the "fennik" list; passing
  // `list.refresh` directly would refresh the tab left behind.
  const actions = rowActions(() => shown().refresh());

  // Loaded on every tab, since a hook cannot be skipped; the tab decides just whether the count is
  // shown.
  const followRequests = useLoad(['follow-requests'], getFollowRequests);
  // The row below leads to a screen where requests can be answered, so the count is loaded again
  // on return.
  useOnReturn(useIsWatched(), followRequests.reload);

  // Looked up afresh on each render, so a notification that is missing from the first items is
  // found once a later load brings it.
  const named = items.find(({ id }) => sameId(opening.openNotificationId, id));
  useOnChange(opening, list.refresh);
  useOnOpening(opening, named, actions.open);

  const isGeneral = kind === 'all' || kind === 'fennik';
  // Zero hides the row. It stands for other tabs, for no requests, and also for a load that is
  // unfinished or has failed without data.
  const requestCount = isGeneral ? (followRequests.data?.length ?? 0) : 0;

  // The button for marking all as read needs an unread count above zero, so it is also absent
  // before the first load. Tab values are positions in `tabs`, which is what `tabIndex` and
  // `selectTab` work with. The announcement detail sits beside the list, so changing to a tab
  // without announcement cards does not remove it.
  return (
    <BrandScreen
      scroll={false}
      eyebrow="ZWIP · INBOX"
      title={notifications}
      right={list.data?.unRead ? <Chip label={strings.markAllAsRead} onPress={markAllAsRead} /> : null}
    >
      <View style={styles.tabs}>
        <BrandSegmented
          scroll
          options={tabs.map((tab, value) => ({ value, label: strings[TAB_LABELS[tab]] }))}
          value={tabIndex}
          onChange={selectTab}
        />
      </View>
      {requestCount > 0 && (
        <View style={styles.requests}>
          <BrandRow
            icon="user-plus"
            label={`${strings.pvFollowRequests} (${requestCount})`}
            onPress={() => navigate(screens.followRequests)}
          />
        </View>
      )}
      <InboxList
        kind={kind}
        list={list}
        actions={actions}
        onEndReached={loadMore}
        header={
          isGeneral ? (
            <AnnouncementCards
              items={announcements.listed}
              onOpen={announcements.openAnnouncementDetail}
              onDismiss={announcements.dismissAnnouncement}
            />
          ) : null
        }
      />
      <AnnouncementDetail announcement={announcements.detail} onClose={announcements.closeDetail} />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  tabs: { paddingVertical: 8 },
  requests: { paddingHorizontal: 16 },
});
