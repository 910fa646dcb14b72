/*
 * Lists the viewers of one story at a time and lets the member switch between stories. The route
 * brings the records and a starting position, and the strip changes that position. The count and
 * the list are both read from the record at the current position, so they change together. A row's
 * options button remembers its user and opens the modal for that person.
 */
import { clamp } from 'es-toolkit';
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { cleanProfileUrl } from '@/core/format/urls';
import type { User } from '@/core/user/User';
import { fill } from '@/i18n/fill';
import { readNumber } from '@/lib/read';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { FlashList } from '@/platform/FlashList';
import { CustomModal } from '@/social/stories/options/CustomModal';
import { PersonRow } from '@/social/stories/stickers/PersonRow';
import { usePlayerStrings } from '@/social/stories/usePlayerStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { ViewedStoryStrip } from './ViewedStoryStrip';

/**
 * Defined outside the screen so that the list gets the same component on each render. One created
 * inside would be a new type each time and remount the separators.
 */
const Rule = () => <View style={styles.rule} />;

/** Who has seen the member's stories. It shows the records that it was given and asks the server nothing. */
export function ViewedStory() {
  const strings = usePlayerStrings();
  const insets = useSafeAreaInsets();
  const { data, indexPage } = useRouteParams(screens.viewedStory);
  // Anything but an array counts as no stories, and the screen then shows its empty state.
  const stories = Array.isArray(data) ? data : [];
  // Keeps the starting position inside the list: 7 with three stories becomes 2, and an unreadable
  // value becomes 0. For an empty list the inner maximum turns the upper bound of -1 into 0. The
  // route value counts only at the first render; later changes come from the strip.
  const [position, setPosition] = useState(
    clamp(readNumber(indexPage) ?? 0, 0, Math.max(0, stories.length - 1)),
  );
  // Kept after the modal closes, so it stays mounted and closes through its visible flag.
  const [viewer, setViewer] = useState<User>();
  const options = useSheet();
  // The empty object covers a list without stories, and the defaults then give no viewers and a
  // count of 0.
  const { viewedUsers = [], viewedUsersCount = 0 } = stories[position] ?? {};

  function openOptions(user: User) {
    setViewer(user);
    options.open();
  }

  // A single story needs no strip. The count is the record's own number, not the length of the
  // list below it. A viewer without a full name goes by username, and without either by a dash.
  return (
    <BrandScreen
      eyebrow="Fennik · Story"
      title={strings.views}
      showBack={false}
      scroll={false}
      right={<IconButton icon="x" variant="soft" label="Close" onPress={goBack} />}
    >
      {stories.length > 1 && <ViewedStoryStrip stories={stories} chosen={position} onChoose={setPosition} />}
      <View style={styles.count}>
        <Icon name="eye" size={16} color={P.mute} />
        <Typography
          variant="eyebrow"
          color="mute"
        >{`${viewedUsersCount} ${viewedUsersCount === 1 ? 'view' : 'views'}`}</Typography>
      </View>
      <FlashList
        data={viewedUsers}
        keyExtractor={({ id }) => id}
        contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: insets.bottom + 30 }}
        ItemSeparatorComponent={Rule}
        ListEmptyComponent={<EmptyState icon="eye" title={strings.Noviewsyet} />}
        renderItem={({ item }) => (
          <PersonRow
            username={item.username}
            fullName={item.fullName ?? item.username ?? '—'}
            avatar={cleanProfileUrl(item.avatarUrl)}
            trailing={
              <IconButton
                icon="more-horizontal"
                label={fill(strings.optionsFor, { name: item.username ?? '' })}
                onPress={() => openOptions(item)}
              />
            }
          />
        )}
      />
      {viewer && (
        <CustomModal
          isVisible={options.visible}
          onClose={options.close}
          useritem={viewer}
          viewProfile
          unjoinProfile
          blockUser
        />
      )}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  count: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 16, paddingVertical: 10 },
  rule: { height: 1, backgroundColor: P.line },
});
