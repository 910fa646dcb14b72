/*
 * Lays out a profile, own or foreign, as one post grid whose header holds everything above the
 * posts. The selected tab decides which shelf the grid gets, or which panel is drawn in the header
 * instead. Loading runs in steps: the sections settle first, then the highlights and tabs, and
 * then the grid is released.
 */
import { useState } from 'react';

import { ChannelPill } from '@/chat/embed/ChannelPill';
import { getName } from '@/core/format/names';
import type { Member } from '@/core/user/Member';
import { ProfileExtrasSection } from '@/family/embed/ProfileExtrasSection';
import { usePack } from '@/i18n/usePack';
import { DraftsPanel } from '@/social/compose/drafts/DraftsPanel';
import { CreatorBox } from '@/social/fans/box/CreatorBox';
import { COVER_HEIGHT, ProfileIdentityCard } from '@/social/profile/card/ProfileIdentityCard';
import { NAME_BAR_HEIGHT, ScrolledNameBar } from '@/social/profile/card/ScrolledNameBar';
import { LevelChip } from '@/social/profile/engagement/LevelChip';
import { ProfilePostGrid } from '@/social/profile/grid/ProfilePostGrid';
import type { Shelf } from '@/social/profile/grid/useShelf';
import { profileStrings } from '@/social/profile/profileStrings';
import { StoryHighlights } from '@/social/stories/highlights/StoryHighlights';
import { ProfileStoriesTab } from '@/social/stories/profile/ProfileStoriesTab';
import { InTurn } from '@/ui/layout/InTurn';
import { TabStrip } from '@/ui/list/TabStrip';
import { StyleSheet, View } from '@/ui/primitives';

import { PrivateAccountCard } from './PrivateAccountCard';
import { ProfileActionRow } from './ProfileActionRow';
import { ProfileStatsRow } from './ProfileStatsRow';

/**
 * Each label is a key of profileStrings, and as const keeps the keys literal so that TabKey can be
 * derived from them. Another member's profile drops the ownOnly rows and keeps post, repost and
 * preferiti.
 */
const TABS = [
  { key: 'post', label: 'pfTabPost', icon: 'grid', ownOnly: false },
  { key: 'storie', label: 'pfTabStories', icon: 'clock', ownOnly: true },
  { key: 'repost', label: 'pfTabReposts', icon: 'repeat', ownOnly: false },
  { key: 'preferiti', label: 'pfTabFavorites', icon: 'bookmark', ownOnly: false },
  { key: 'bozze', label: 'pdTabLabel', icon: 'edit-3', ownOnly: true },
] as const;

type TabKey = (typeof TABS)[number]['key'];

/**
 * A tab without an entry, storie or bozze, gives the grid no shelf; its content is drawn at the
 * end of the header.
 */
const SHELVES: Partial<Record<TabKey, Shelf>> = { post: 'posts', repost: 'reposts', preferiti: 'saved' };

export function ProfileContent({ user, isOwn }: { user: Member; isOwn: boolean }) {
  const strings = usePack(profileStrings);
  const [tab, setTab] = useState<TabKey>('post');
  // Set on every scroll report, but the value changes only where the offset crosses the cover's
  // height less that of the name bar.
  const [isPastCover, setPastCover] = useState(false);
  // The two flags form a chain: this one lets the second InTurn show, and isHeaderSettled from
  // that group ends the grid's isHeld. If either group never settled, the grid would stay held.
  const [areSectionsSettled, setSectionsSettled] = useState(false);
  const [isHeaderSettled, setHeaderSettled] = useState(false);
  // A locked profile passes no shelf whatever the tab, swaps the strip for the private card and
  // closes the follower lists. The tab is kept, so an unlock returns to it.
  const isClosed = Boolean(user.contentLocked);
  const tabs = TABS.filter(({ ownOnly }) => isOwn || !ownOnly).map(({ key, label, icon }) => ({
    key,
    icon,
    label: strings[label],
  }));

  // The stories and drafts panels sit outside both InTurn groups, so switching to them does not
  // touch the chain that releases the grid.
  const header = (
    <>
      <ProfileIdentityCard user={user} isOwn={isOwn} />
      <View style={styles.sections}>
        <InTurn onSettled={setSectionsSettled}>
          <ChannelPill userId={user.id} isOwnProfile={isOwn} />
          <ProfileStatsRow user={user} isOwn={isOwn} locked={isClosed} />
          {isOwn ? <LevelChip user={user} /> : <ProfileActionRow user={user} />}
          <CreatorBox userId={user.id} name={getName(user)} mine={isOwn} />
          <ProfileExtrasSection userId={user.id} isOwn={isOwn} />
        </InTurn>
      </View>
      <InTurn mayShow={areSectionsSettled} onSettled={setHeaderSettled}>
        <StoryHighlights userId={user.id} isOwn={isOwn} />
        {isClosed ? <PrivateAccountCard /> : <TabStrip tabs={tabs} selected={tab} onSelect={setTab} />}
      </InTurn>
      {tab === 'storie' && <ProfileStoriesTab userId={user.id} isOwn={isOwn} />}
      {tab === 'bozze' && <DraftsPanel />}
    </>
  );

  return (
    <>
      <ProfilePostGrid
        userId={user.id}
        shelf={isClosed ? undefined : SHELVES[tab]}
        header={header}
        isHeld={!isHeaderSettled}
        onScroll={(offset) => setPastCover(offset > COVER_HEIGHT - NAME_BAR_HEIGHT)}
      />
      <ScrolledNameBar name={getName(user)} visible={isPastCover} />
    </>
  );
}

const styles = StyleSheet.create({ sections: { gap: 10, paddingHorizontal: 16, paddingVertical: 8 } });
