/*
 * Lists whom a member follows and asks before anybody is removed. A tap on a followed member's
 * button stores that member in `chosen` and opens the sheet, and only the sheet's button sends the
 * DELETE. Following again needs no question. Both ways run through one `useSubmit`, whose `busy`
 * flag puts the loader over the page.
 */
import { useState } from 'react';

import type { Member } from '@/core/user/Member';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { Id } from '@/lib/sameId';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { profileStrings } from '@/social/profile/profileStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { PagedList } from '@/ui/list/PagedList';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { EmptyState } from '@/ui/states/EmptyState';
import { Typography } from '@/ui/text/Typography';

import { FollowingListItem } from './FollowingListItem';
import { useFollowList } from './useFollowList';

export function FollowingsPage({ userId }: { userId: Id }) {
  const strings = usePack(profileStrings);
  const { remove, cancel } = useStrings();
  const { source, onScroll, isUser, setFollow } = useFollowList('following', userId);
  // Not cleared when the sheet closes, so the name in its text does not vanish while it is still
  // in sight.
  const [chosen, setChosen] = useState<Member>();
  const sheet = useSheet();
  const change = useSubmit(setFollow);

  function askToRemove(member: Member) {
    setChosen(member);
    sheet.open();
  }

  // Does nothing beyond closing the sheet if nobody was chosen.
  function removeChosen() {
    sheet.close();
    if (chosen) change.submit(chosen, 'DELETE');
  }

  // Offered only in the empty state of the member's own list.
  const findPeople = { label: strings.findPeople, onPress: () => navigate(screens.suggestedUser) };
  // In the member's own list, whoever was removed still stands in the store with `isFollowed`
  // false and is filtered out here. Only an exact false counts, so a member without the flag
  // stays. In anybody else's list nobody is filtered.
  return (
    <>
      <PagedList
        source={source}
        onScroll={onScroll}
        items={isUser ? source.items.filter(({ isFollowed }) => isFollowed !== false) : source.items}
        empty={
          <EmptyState icon="users" title={strings.title_noItem} action={isUser ? findPeople : undefined} />
        }
        renderItem={({ item }) => (
          <FollowingListItem
            item={item}
            onPressJoined={() => change.submit(item, 'POST')}
            onPressUnjoined={() => askToRemove(item)}
          />
        )}
      />
      <Sheet {...sheet.props} title={strings.title_remove_user}>
        <View style={styles.sheet}>
          <Typography numberOfLines={5}>
            <Typography variant="strong">@{chosen?.username}</Typography> {strings.content_remove_user}
          </Typography>
          <BrandButton title={remove} onPress={removeChosen} />
          <BrandButton title={cancel} variant="ghost" onPress={sheet.close} />
        </View>
      </Sheet>
      {change.busy && <CustomLoader />}
    </>
  );
}

const styles = StyleSheet.create({ sheet: { gap: 12 } });
