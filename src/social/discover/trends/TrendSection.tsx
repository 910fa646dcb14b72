/*
 * Turns a list of tags into the rows of a CardSection, which draws nothing when the list is empty.
 * The "#" is added for display here, while onOpen gets the bare tag.
 */
import { compactCount } from '@/core/format/compactCount';
import { dotted } from '@/core/format/dotted';
import { usePack } from '@/i18n/usePack';
import { discoverStrings } from '@/social/discover/discoverStrings';
import { Icon } from '@/ui/icons/Icon';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

import { CardSection } from './CardSection';
import type { TrendTag } from './fetchTrends';

interface Props {
  title: string;
  /** Where the tags are trending. */
  place: string;
  /**
   * Rows keep this order. A tag must not occur twice, since it is the row's key.
   */
  tags: TrendTag[];
  onOpen: (tag: string) => void;
}

/**
 * The singular is for exactly 1 post, so 0 takes the plural. The visible count is compacted, while
 * the accessibility label carries the full number.
 */
export function TrendSection({ title, place, tags, onOpen }: Props) {
  const strings = usePack(discoverStrings);
  return (
    <CardSection title={title}>
      {tags.map(({ tag, posts }) => (
        <ListRow
          key={tag}
          title={`#${tag}`}
          subtitle={dotted(
            place,
            `${compactCount(posts)} ${posts === 1 ? strings.trendPost : strings.trendPosts}`,
          )}
          accessibilityLabel={`#${tag} · ${posts}`}
          spoken={place}
          trailing={<Icon name="more-horizontal" size={20} color={P.mute} />}
          onPress={() => onOpen(tag)}
        />
      ))}
    </CardSection>
  );
}
