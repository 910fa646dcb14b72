/*
 * Shows a member's group as one list, with the direct referrals as rows between a header and the
 * details. Each mounted `Group` owns one loader and draws from its store. It asks for the stored
 * and the fresh group on mount, and refreshes again on return to the page, on a pull, from the
 * header and after a failure.
 */
import { useEffect, useState } from 'react';

import { withProfileGate } from '@/accounts/profile/withProfileGate';
import { sectionTag } from '@/config/buildSwitches';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useFailure } from '@/lib/useFailure';
import { useOnReturn } from '@/lib/useOnReturn';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { useIsWatched } from '@/navigation/useIsWatched';
import { FlashList } from '@/platform/FlashList';
import { TextButton } from '@/ui/buttons/TextButton';
import { withScreenErrorBoundary } from '@/ui/errors/withScreenErrorBoundary';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { RefreshControl, StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { createGroupLoader } from './createGroupLoader';
import { DirectRow } from './DirectRow';
import { GroupDetails, GroupHeader } from './GroupHeader';
import { groupStrings } from './groupStrings';

/** The rest of the page follows them. */
const FIRST_DIRECTS = 5;

function Group({ userId }: { userId: string }) {
  const common = useStrings();
  const strings = usePack(groupStrings);
  // The initializer runs once per mount, so the loader keeps the `userId` it began with. The key
  // in `MyGroup` brings a new mount when the id changes.
  const [loader] = useState(() => createGroupLoader(userId));
  const group = useStore(loader.state);
  const [refreshes, setRefreshes] = useState(0);
  const [showsAll, setShowsAll] = useState(false);
  const directs = group.snapshot?.referrals.directs ?? [];
  // Exactly five directs are not cut, so the button appears only when it has more rows to show.
  const isCut = !showsAll && directs.length > FIRST_DIRECTS;
  // Each call raises `refreshes`, which `GroupDetails` receives. The first load and `repeat` leave
  // that number alone.
  const refresh = () => {
    setRefreshes((count) => count + 1);
    return loader.refresh();
  };
  // It comes again and again, each time with a single try: a service that is down has enough to do.
  const repeat = () => loader.refresh([]);
  const pull = useSubmit(refresh);
  const contentStyle = useClearOfSystemBar(styles.content);

  // Both start at once. A stored group that arrives after the fresh one is ignored, because
  // `showStored` gives way to a snapshot that is already there. Closing on unmount cancels the
  // refresh under way, so a late answer changes nothing.
  useEffect(() => {
    void loader.showStored();
    void loader.refresh();
    return loader.close;
  }, [loader]);
  useOnReturn(useIsWatched(), refresh);
  useFailure(group.failure, repeat);
  useFailure(group.missed, repeat, false);

  // The pull spinner needs both conditions: `pull.busy` leaves out refreshes that began elsewhere,
  // and `updating` ends the spinner once the loader moves on to retrying. The text for an empty
  // list waits for a snapshot, since before that the number of directs is unknown.
  return (
    <BrandScreen eyebrow={sectionTag(strings.tag)} title={strings.title} scroll={false} avoidKeyboard>
      <FlashList
        data={isCut ? directs.slice(0, FIRST_DIRECTS) : directs}
        keyExtractor={({ userId: id }) => id}
        renderItem={({ item }) => <DirectRow direct={item} />}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={contentStyle}
        refreshControl={
          <RefreshControl
            refreshing={pull.busy && group.sync === 'updating'}
            onRefresh={() => pull.submit()}
          />
        }
        ListHeaderComponent={<GroupHeader group={group} onRefresh={() => void refresh()} />}
        ListFooterComponent={
          <>
            {isCut && <TextButton title={common.viewAll} onPress={() => setShowsAll(true)} />}
            <GroupDetails group={group} refreshes={refreshes} />
          </>
        }
        ListEmptyComponent={group.snapshot ? <Typography color="mute">{strings.noDirects}</Typography> : null}
      />
    </BrandScreen>
  );
}

/**
 * A changed key makes React drop the old `Group` with its loader and its `showsAll`, so one
 * member's state never passes to the next.
 */
function MyGroup() {
  const userId = String(useCurrentUser()?.id ?? '');
  return <Group key={userId} userId={userId} />;
}

/**
 * The boundary is outermost, so it also covers an error thrown while the gate renders.
 */
export const MyGroupPage = withScreenErrorBoundary(withProfileGate(MyGroup), 'MyGroup');

const styles = StyleSheet.create({ content: { padding: 16, paddingBottom: 32 } });
