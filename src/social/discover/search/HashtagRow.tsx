/*
 * Shows a hashtag with its number of posts and opens its page when pressed.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { discoverStrings } from '@/social/discover/discoverStrings';
import type { Hashtag } from '@/social/discover/hashtag/hashtagApi';
import { ListRow } from '@/ui/rows/ListRow';

export function HashtagRow({ hashtag }: { hashtag: Hashtag }) {
  const strings = usePack(discoverStrings);
  const { hashTagName, numberOfPosts } = hashtag;
  // The whole hashtag travels as `data`; the page takes its tag from `hashTagName`. The plural
  // starts at two: "2" takes `title_posts`, "1" takes `title_post`.
  return (
    <ListRow
      title={hashTagName}
      subtitle={`${numberOfPosts} ${numberOfPosts > 1 ? strings.title_posts : strings.title_post}`}
      chevron
      onPress={() => navigate(screens.hashtagScr, { data: hashtag })}
    />
  );
}
