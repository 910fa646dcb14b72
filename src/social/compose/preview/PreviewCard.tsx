/*
 * Draws a post that is still being written as a card: the member's row, the text with its mentions
 * and tags coloured, the media, the song and a row of icons. All of it derives from the post and
 * the current user on each render, so an edit shows without any syncing. Parts that the post lacks
 * are left out rather than drawn empty.
 */
import { dotted } from '@/core/format/dotted';
import { plainText } from '@/core/format/mentions';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { composeStrings } from '@/social/compose/composeStrings';
import { placeNameOf, type PostFields } from '@/social/compose/form/PostFields';
import { PROVIDER_ACCENTS } from '@/social/post/links/providerAccent';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { PreviewMedia } from './PreviewMedia';

/** Captured, so that splitting by it leaves the tokens at the odd places. */
const TOKEN = /([@#][^\s@#.,!?;:()"]+)/;
/**
 * Drawn in this order. The bookmark is not among them, as it stands apart at the far end of the
 * row.
 */
const ACTION_ICONS = ['heart', 'message-circle', 'repeat', 'send'] as const;

/** A likeness of the feed's card. Nothing on it acts. */
export function PreviewCard({ post }: { post: PostFields }) {
  // The post type doubles as a key of these strings, so a new type needs a string of the same
  // name.
  const strings = usePack(composeStrings);
  // There may be no user yet; the row then has an empty title and an avatar without a picture.
  const user = useCurrentUser();
  // Trimmed, so that a post of nothing but spaces gets no text block.
  const text = plainText(post.content).trim();
  const { spotifyTrack: song } = post;

  return (
    <View style={styles.card}>
      <ListRow
        title={user?.username ?? ''}
        titleStyle={styles.name}
        subtitle={dotted(strings.ppNow, strings[post.postType], placeNameOf(post))}
        leading={<Avatar uri={user?.avatarUrl} size={40} />}
        trailing={<Icon name="more-horizontal" />}
      />
      {text ? (
        <Typography>
          {text.split(TOKEN).map((run, place) =>
            place % 2 ? (
              <Text key={place} style={styles.token}>
                {run}
              </Text>
            ) : (
              run
            ),
          )}
        </Typography>
      ) : null}
      {post.media.length > 0 && <PreviewMedia media={post.media} />}
      {song && (
        <View style={styles.song}>
          <ListRow
            title={song.name}
            subtitle={dotted(song.artists, 'Spotify')}
            leading={
              song.image ? (
                <UIImage source={{ uri: song.image }} style={styles.cover} />
              ) : (
                <View style={styles.cover} />
              )
            }
          />
        </View>
      )}
      <View style={styles.actions}>
        {ACTION_ICONS.map((name) => (
          <Icon key={name} name={name} />
        ))}
        <View style={styles.space} />
        <Icon name="bookmark" />
      </View>
    </View>
  );
}

/**
 * `cover` has a background of its own because it also stands in for a song without a picture, at
 * the same size. `space` takes up the free width and so pushes the bookmark to the end.
 */
const styles = StyleSheet.create({
  card: { gap: 12, marginTop: 8 },
  name: { textTransform: 'uppercase' },
  token: { fontFamily: fonts.PoppinsSemiBold, color: P.redText },
  song: { paddingHorizontal: 10, borderRadius: 14, borderWidth: 1, borderColor: PROVIDER_ACCENTS.spotify },
  cover: { width: 40, height: 40, borderRadius: 6, backgroundColor: PROVIDER_ACCENTS.spotify },
  actions: { flexDirection: 'row', gap: 20 },
  space: { flex: 1 },
});
