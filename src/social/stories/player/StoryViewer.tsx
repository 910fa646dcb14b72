/*
 * Holds which member is in front and turns to the next when a member's stories run out.
 * `currentPage` changes in two ways, through `turn` from the player and through a finished swipe
 * in `CubePager`, and both lead to the same animation and the same seen report.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { SwipeAwayModal } from '@/social/feed/home/SwipeAwayModal';
import type { Direction } from '@/social/stories/playback/usePlayback';
import type { StoryItem } from '@/social/stories/StoryItem';
import type { StoryUser } from '@/social/stories/StoryUser';

import { CubePager } from './CubePager';
import { StoryListItem } from './StoryListItem';

interface Props {
  members: StoryUser[];
  firstPage: number;
  onMemberSeen: (userId: string | undefined) => void;
  onStorySeen: (report: { story: StoryItem }) => void;
  onRefreshStory: () => unknown;
  onClose: () => void;
}

/** Plays the members' stories full screen, one member after another. */
export function StoryViewer({ members, firstPage, onMemberSeen, onClose, ...player }: Props) {
  const [currentPage, setCurrentPage] = useState(firstPage);
  const [isSwiping, setIsSwiping] = useState(false);
  const markSeen = useEffectEvent((page: number) => onMemberSeen(members[page]?.id));

  // Runs on opening too, so the first member is marked without any turn.
  useEffect(() => markSeen(currentPage), [currentPage]);

  // With three members, "next" on page 2 finds no member 3 and closes the viewer, as does
  // "previous" on page 0.
  function turn(direction: Direction) {
    const page = currentPage + (direction === 'next' ? 1 : -1);
    if (members[page]) setCurrentPage(page);
    else onClose();
  }

  // The pager also calls this for the neighbours. They receive the same `currentPage`, so only the
  // matching one plays, and a swipe pauses it as well.
  function renderPage(index: number) {
    const member = members[index];
    return (
      member && (
        <StoryListItem
          {...player}
          stories={member}
          index={index}
          currentPage={currentPage}
          paused={isSwiping}
          onFinish={turn}
          onClosePress={onClose}
        />
      )
    );
  }

  return (
    <SwipeAwayModal onClose={onClose}>
      <CubePager
        page={currentPage}
        count={members.length}
        renderPage={renderPage}
        callBackAfterSwipe={setCurrentPage}
        onSwiping={setIsSwiping}
      />
    </SwipeAwayModal>
  );
}
