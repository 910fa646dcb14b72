/*
 * Shows who reacted to a post, with one tab for everybody and one for each emoji in use. Pages
 * arrive from fetchReactions, blocked members are taken out, and the counts, tabs and rows are all
 * derived from who remains, so they agree with each other. The numbers cover the pages loaded so
 * far and can grow while scrolling. The chosen tab is the one piece of state held here.
 */
import { useState } from 'react';

import { blockedMembers } from '@/core/user/blockedMembers';
import { memberChanges } from '@/core/user/memberChanges';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useKept } from '@/lib/useChanged';
import { usePagedList } from '@/lib/usePagedList';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { followUser } from '@/social/post/actions/followUser';
import { FollowButton } from '@/social/profile/people/FollowButton';
import { PersonRow } from '@/social/profile/people/PersonRow';
import { profileStrings } from '@/social/profile/profileStrings';
import { PagedList } from '@/ui/list/PagedList';
import { TabStrip } from '@/ui/list/TabStrip';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { countReactions } from './countReactions';
import { fetchReactions } from './fetchReactions';

/**
 * Used as a tab key next to the emoji themselves, so it must be a text that no reaction equals.
 */
const EVERY_REACTION = 'ALL';

export function UsersLikedPost() {
  const { post } = useRouteParams(screens.usersLikedPost);
  const strings = useStrings();
  const { post_reaction } = usePack(profileStrings);
  // Paging goes by offset, and the page number is ignored. The post's id is part of the key, so
  // that two posts don't share a list.
  const people = usePagedList(
    ['reactions', post.id],
    (_page, { offset }) => fetchReactions(post.id, offset),
    memberChanges,
  );
  const kept = useKept(blockedMembers, people.items, ({ id }) => id);
  const [chosen, setChosen] = useState(EVERY_REACTION);

  const counts = countReactions(kept);
  // The chosen emoji can disappear when the last person who used it is blocked. If 🔥 was chosen
  // and its one person goes, counts no longer holds it and tab becomes ALL; without this the list
  // would be filtered down to nothing.
  const tab = counts.some(({ emoji }) => emoji === chosen) ? chosen : EVERY_REACTION;
  const tabs = [
    { key: EVERY_REACTION, label: `${strings.all} ${kept.length}` },
    ...counts.map(({ emoji, count }) => ({ key: emoji, label: `${emoji} ${count}` })),
  ];

  // With a single emoji its tab would hold the same people as the first one, so the strip appears
  // from two emoji on.
  return (
    <BrandScreen title={post_reaction} scroll={false}>
      {counts.length > 1 && <TabStrip tabs={tabs} selected={tab} onSelect={setChosen} />}
      <PagedList
        source={people}
        items={kept.filter(({ reaction }) => tab === EVERY_REACTION || reaction === tab)}
        renderItem={({ item }) => (
          <PersonRow
            member={item}
            name={item.fullName ?? item.username}
            emoji={item.reaction}
            action={
              <FollowButton
                key={item.id}
                member={item}
                followedTitle={strings.title_unfollow}
                onPressJoined={() => followUser(item.id, 'POST')}
                onPressUnjoined={() => followUser(item.id, 'DELETE')}
              />
            }
          />
        )}
      />
    </BrandScreen>
  );
}
