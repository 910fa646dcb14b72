/*
 * Draws the band above a section of the older list that is about several people. The title stands
 * in capitals, the subtitle names the first person and counts the others, and at most two pictures
 * overlap in front.
 */
import type { NotificationSection } from '@/core/store/slices/AppState';
import { usePack } from '@/i18n/usePack';
import { inboxStrings } from '@/notifications/inbox/inboxStrings';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

const AVATAR_SIZE = 40;
const SHOWN_AVATARS = 2;

function AvatarList({ images }: { images: readonly string[] }) {
  return (
    <View style={styles.avatars}>
      {images.map((uri, place) => (
        <Avatar
          key={place}
          uri={uri}
          size={AVATAR_SIZE}
          standIn="user"
          style={place > 0 && styles.overlapping}
        />
      ))}
    </View>
  );
}

export function NotificationCommonHeader({
  section: { title, list = [] },
}: {
  section: NotificationSection;
}) {
  const { other } = usePack(inboxStrings);

  // An empty list gives neither subtitle nor pictures. With five people the subtitle names the
  // first and adds 4, though only two pictures are drawn.
  return (
    <ListRow
      title={title.toUpperCase()}
      subtitle={list[0] && `${list[0].username} + ${list.length - 1} ${other}`}
      leading={<AvatarList images={list.slice(0, SHOWN_AVATARS).map(({ image }) => image)} />}
      style={styles.band}
    />
  );
}

/**
 * Each picture after the first moves back by 20, half its size, on the side where reading starts.
 */
const styles = StyleSheet.create({
  band: { paddingHorizontal: 16, backgroundColor: P.surfaceAlt },
  avatars: { flexDirection: 'row' },
  overlapping: { marginStart: -AVATAR_SIZE / 2 },
});
