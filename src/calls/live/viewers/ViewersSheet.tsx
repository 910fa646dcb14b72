/*
 * Lists the viewers of a live in a sheet and puts the card of the picked one in its footer. One
 * hook supplies both the list and the actions, which go on to the rows and the card. A press on a
 * row stores that viewer, and each render then looks for their newest record in the list, so the
 * card follows changes such as a mute.
 */
import { useState } from 'react';

import { liveStrings } from '@/calls/live/liveStrings';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useOnChange } from '@/lib/useOnChange';
import { openProfile } from '@/social/post/postNavigation';
import { Icon } from '@/ui/icons/Icon';
import { ReadingList } from '@/ui/list/ReadingList';
import { Sheet } from '@/ui/overlays/Sheet';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';
import { StyleSheet } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { LiveViewerInfo } from './LiveViewerInfo';
import { useViewers } from './useViewers';
import { ViewerCard } from './ViewerCard';
import { ViewerRow } from './ViewerRow';

interface Props {
  visible: boolean;
  liveId: string;
  isHost: boolean;
  onClose: () => void;
}

/** Who watches, with a card for each. The host can silence and remove them. */
export function ViewersSheet({ visible, liveId, isHost, onClose }: Props) {
  const strings = usePack(liveStrings);
  // Visibility goes to the hook too, since the sheet stays mounted in the stage while it is
  // closed.
  const { list, ...actions } = useViewers(liveId, isHost, visible);
  // Holds the record as it was when pressed. It is shown itself only if the list no longer has
  // that id.
  const [picked, pick] = useState<LiveViewerInfo>();
  // Opening a profile goes through closeThen, so the navigation waits for the sheet to be hidden.
  // That relies on onHidden being passed to the sheet below.
  const { closeThen, onHidden } = useAfterHidden(onClose);
  // Clears the pick when visibility changes, so the sheet does not open again with the card from
  // last time.
  useOnChange(visible, () => pick(undefined));

  const { count = 0, viewers = [] } = list.data ?? {};
  // Somebody who has left meanwhile keeps the card.
  const shown = viewers.find(({ id }) => id === picked?.id) ?? picked;
  // The card is keyed by viewer id, so picking somebody else mounts a new one and a busy button
  // does not carry over. The title uses the reported count, while the followers line counts only
  // the viewers in the list.
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      onHidden={onHidden}
      title={fill(strings.liveViewersTitle, { n: count })}
      leading={<Icon name="eye" size={22} color={P.ink} />}
      scroll={false}
      footer={
        shown && (
          <ViewerCard
            key={shown.id}
            viewer={shown}
            isHost={isHost}
            onProfile={() => closeThen(() => openProfile(shown.id))}
            // A late removal must not close the card of somebody else.
            onClose={() => pick((now) => (now?.id === shown.id ? undefined : now))}
            {...actions}
          />
        )
      }
    >
      {isHost && (
        <Typography variant="caption" color="mute" style={styles.followers}>
          {fill(strings.liveViewersFollowers, { n: viewers.filter(({ followsHost }) => followsHost).length })}
        </Typography>
      )}
      <Loaded source={list}>
        {() => (
          <ReadingList
            data={viewers}
            keyExtractor={({ id }) => id}
            renderItem={({ item, index }) => (
              <ViewerRow
                key={item.id}
                viewer={item}
                index={index}
                isHost={isHost}
                onPress={pick}
                follow={actions.follow}
              />
            )}
            ListEmptyComponent={<EmptyState icon="eye" title={strings.liveViewersEmpty} />}
          />
        )}
      </Loaded>
    </Sheet>
  );
}

const styles = StyleSheet.create({ followers: { paddingHorizontal: 16, paddingBottom: 8 } });
