import { useIsFocused } from '@react-navigation/native';
import { type ComponentProps, useState, type ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { createStore, type ReadableStore } from '@/lib/createStore';
import type { PagedSource } from '@/lib/usePagedList';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { CommentsSheet } from '@/social/comments/CommentsSheet';
import { sharePostLink } from '@/social/post/actions/sharePostLink';
import { FeedPostCard } from '@/social/post/card/FeedPostCard';
import type { Post } from '@/social/post/Post';
import { PostOptions } from '@/social/post/sheets/PostOptions';
import { usePostMenu, type PostMenuOptions } from '@/social/post/sheets/usePostMenu';
import { PagedList, type PagedListProps } from '@/ui/list/PagedList';
import { useSheet } from '@/ui/overlays/useSheet';

interface Props extends Pick<PostMenuOptions, 'editorParams' | 'onHidden'> {
  posts: PagedSource<Post>;
  /** How much of a card must be in view for it to play. */
  viewability: { itemVisiblePercentThreshold: number };
  cardMode?: boolean;
  refreshable?: boolean;
  /** Adds the share entry to the menus. */
  isSharePost?: boolean;
  renderBelow?: (post: Post) => ReactNode;
  /** What the list shows above its cards, and in their place. */
  looks?: Pick<PagedListProps<Post>, 'header' | 'skeleton' | 'empty' | 'failed'>;
  /** Takes a card's share button, which otherwise opens the system's sheet. */
  onPressShare?: (post: Post) => void;
}

/** Posts that a page keeps for itself, as cards with their comments and menus. */
export function PostCardList({
  posts,
  viewability,
  cardMode,
  refreshable,
  isSharePost,
  renderBelow,
  looks,
  onPressShare = ({ id }) => void sharePostLink(id),
  ...menuOptions
}: Props) {
  const { bottom } = useSafeAreaInsets();
  const [current] = useState(() => createStore(0));
  const [chosen, setChosen] = useState<Post>();
  const comments = useSheet();
  const menu = usePostMenu(menuOptions);
  const unfollow = useSubmit(menu.handlers.onChangeFollow);

  function openFor(post: Post, sheet: { open: () => void }) {
    setChosen(post);
    sheet.open();
  }

  return (
    <>
      <PagedList
        {...looks}
        source={posts}
        refreshable={refreshable}
        viewabilityConfig={viewability}
        onViewableItemsChanged={({ viewableItems }) =>
          current.update((index) => viewableItems[0]?.index ?? index)
        }
        contentContainerStyle={{ paddingBottom: bottom + 24 }}
        renderItem={({ item: post, index }) => (
          <ListedCard
            post={post}
            index={index}
            current={current}
            cardMode={cardMode}
            disablePinchable
            onHide={posts.remove}
            onUnJoin={unfollow.submit}
            onPressComment={() => openFor(post, comments)}
            onPressShare={() => onPressShare(post)}
            onPressMore={() => openFor(post, menu.sheet)}
          >
            {renderBelow?.(post)}
          </ListedCard>
        )}
      />
      {chosen && (
        <>
          <PostOptions
            {...menu.handlers}
            post={chosen}
            sheet={menu.sheet}
            onSharePost={isSharePost ? () => void sharePostLink(chosen.id) : undefined}
          />
          <CommentsSheet id={chosen.id} sheet={comments} />
        </>
      )}
    </>
  );
}

interface CardProps extends Omit<ComponentProps<typeof FeedPostCard>, 'active'> {
  index: number;
  current: ReadableStore<number>;
}

/** It follows the place in view itself, so that a scroll redraws two cards and not the page. */
function ListedCard({ index, current, ...card }: CardProps) {
  const isFocused = useIsFocused();
  const isCurrent = useStore(current, (now) => now === index);
  return <FeedPostCard {...card} active={isFocused && isCurrent} />;
}
