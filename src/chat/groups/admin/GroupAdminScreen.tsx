/*
 * Runs a group from one scrolling list: profile, rules, bans and the way out form its header, the
 * members its rows. The outer component loads the room and hands it to the inner one, which holds
 * the search, the pages of seats, the bans and the seat whose actions are open. Pressing a row
 * sets that seat, its sheet calls useSeatActs, and the reloads given to that hook bring the data
 * up to date. Rights follow from the owner and admins of the room, so reloading the room also
 * changes which controls are shown.
 */
import { useEffect, useRef, useState } from 'react';

import { groupPerms } from '@/chat/core/groupPerms';
import { groupStrings } from '@/chat/groups/groupStrings';
import { useRoomDetail } from '@/chat/info/roomChanges';
import { isRoomAdmin, type RoomDetail } from '@/chat/room/history/RoomDetail';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { usePagedList } from '@/lib/usePagedList';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import type { FlashListRef } from '@/platform/FlashList';
import { PagedList } from '@/ui/list/PagedList';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { BanList } from './BanList';
import { GroupProfile } from './GroupProfile';
import { GroupRuleList } from './GroupRuleList';
import { fetchSeats, type GroupSeat, mayActOn, seatChanges } from './groupSeats';
import { LeaveRow } from './LeaveRow';
import { SeatActions } from './SeatActions';
import { SeatRow } from './SeatRow';
import { useSeatActs } from './useSeatActs';

const SEARCH_DELAY_MS = 300;
const SEARCH_HEIGHT = 64;

/** Where a group is run. Plain members see its rules and can leave. */
export function GroupAdminScreen() {
  const strings = usePack(groupStrings);
  const { roomId } = useRouteParams(screens.groupAdmin);
  const room = useRoomDetail(roomId);
  // The key makes another room start with an empty search and no open sheet.
  return (
    <BrandScreen title={strings.groupSettings} scroll={false} avoidKeyboard>
      <Loaded source={room}>
        {(group) => <GroupAdmin key={roomId} room={group} onChanged={room.reload} />}
      </Loaded>
    </BrandScreen>
  );
}

function GroupAdmin({ room, onChanged }: { room: RoomDetail; onChanged: () => Promise<void> }) {
  const strings = usePack(groupStrings);
  const meId = useCurrentUser()?.id ?? '';
  const mayAdminister = isRoomAdmin(room, meId);
  const [text, setText] = useState('');
  // Trimmed before the delay, so that a space typed at the end starts no new search. The result is
  // part of the list's key below, which gives each search its own pages.
  const search = useDebouncedValue(text.trim(), SEARCH_DELAY_MS);
  const seats = usePagedList([room.id, search], (page) => fetchSeats(room.id, page, search), seatChanges);
  // Plain members get a null key instead of a load, as the bans are shown to admins only.
  const bans = useLoad(mayAdminister ? ['bans', room.id] : null, () => groupPerms.bans(room.id));
  const [target, setTarget] = useState<GroupSeat>();

  // Whoever is found would stand below a phone's keyboard.
  const list = useRef<FlashListRef<GroupSeat>>(null);
  // Goes by the delayed search and not by the text in the field, so it turns true when the results
  // are there and not while the member is still typing.
  const hasFound = search !== '' && seats.status === 'ready';
  useEffect(() => {
    // With skipFirstItemOffset false the offset counts from the end of the header. Under a header
    // 700 high, -64 leads to 700 - 64 = 636, which leaves the search field in view right above the
    // first result.
    if (hasFound)
      list.current?.scrollToOffset({ offset: -SEARCH_HEIGHT, skipFirstItemOffset: false, animated: false });
  }, [hasFound]);

  // Leaves out the pages of members, so that an admin who removes somebody far down the list keeps
  // their place in it.
  const hearRemoval = () => Promise.all([onChanged(), bans.reload()]);
  // For changes that can alter the members as well, such as a lifted ban, and for pulling to
  // refresh.
  const reload = () => Promise.all([hearRemoval(), seats.reload()]);
  const acts = useSeatActs(room, reload, hearRemoval);
  const openActions = (seat: GroupSeat) => {
    if (mayActOn(room, meId, seat.user.id)) setTarget(seat);
  };

  // Rows show more than their own seat: the role comes from the room and the busy state from acts.
  // That is why extraData names them, or a new admin would keep the old label until the row was
  // drawn for another reason. The owner is tested before the admins, so that an owner who is also
  // an admin shows as owner. The sheet is keyed by seat, so that it does not open on the mute step
  // left from somebody else.
  return (
    <>
      <PagedList
        ref={list}
        source={seats}
        onRefresh={reload}
        extraData={[room.ownerId, room.adminIds, acts]}
        contentContainerStyle={[styles.content, search !== '' && styles.found]}
        empty={<EmptyState icon="users" title={strings.nobodyFound} />}
        header={
          <View>
            <GroupProfile room={room} mayEdit={mayAdminister} />
            <GroupRuleList roomId={room.id} mayEdit={mayAdminister} />
            {/* Below the members, it would be a thousand rows away in a large group. */}
            {mayAdminister && <BanList roomId={room.id} bans={bans} onUnbanned={reload} />}
            <LeaveRow roomId={room.id} isOwner={room.ownerId === meId} />
            <View style={styles.search}>
              <Typography role="heading" variant="heading">
                {strings.membersTitle}
              </Typography>
              <SearchInput placeholder={strings.searchMembers} value={text} onChangeText={setText} />
            </View>
          </View>
        }
        renderItem={({ item }) => (
          <SeatRow
            seat={item}
            role={
              room.ownerId === item.user.id ? 'owner' : isRoomAdmin(room, item.user.id) ? 'admin' : 'member'
            }
            isBusy={acts.isBusy(item)}
            onActions={mayActOn(room, meId, item.user.id) ? openActions : undefined}
          />
        )}
      />
      {target && (
        <SeatActions
          key={target.id}
          seat={target}
          isAdmin={room.adminIds.includes(target.user.id)}
          isOwner={room.ownerId === meId}
          acts={acts}
          onClose={() => setTarget(undefined)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16 },
  // Otherwise the field would jump with each letter that changes how many are found.
  found: { paddingBottom: 400 },
  search: { gap: 8, marginTop: 16, marginBottom: 8 },
});
