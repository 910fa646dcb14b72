/*
 * Draws a link preview as one row with a square thumbnail, the site, a title and one more line of
 * text. The placeholder for a preview that is still loading uses the same row, so little moves
 * when the real content replaces it.
 */
import { usePack } from '@/i18n/usePack';
import { postStrings } from '@/social/post/postStrings';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Skeleton } from '@/ui/states/Skeleton';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { OwnMark } from './OwnMark';
import type { PreviewLayoutProps } from './PreviewLayoutProps';
import { OWN_KINDS } from './previewRules';
import { SiteRow } from './SiteRow';
import { domainOf, withoutScheme } from './webAddresses';

/**
 * Shared by the pictures, our own mark and the placeholder, so the words start at the same place
 * in each case.
 */
const THUMBNAIL_SIZE = 52;

export function CompactPreview(props: PreviewLayoutProps) {
  const strings = usePack(postStrings);
  const { url, kind, title, description } = props.preview;

  // A chat shows a fixed text whatever its description. For a group the description goes in front
  // of the members word, so "120" gives 120, that word, a dot and the prompt to join, while a
  // group without one shows the prompt alone. Any other kind falls back to its address without the
  // scheme.
  function secondLine() {
    if (kind === OWN_KINDS.chat) return strings.lpChat;
    if (kind !== OWN_KINDS.group) return description ?? withoutScheme(url);
    return description ? `${description} ${strings.lpMembers} · ${strings.lpJoin}` : strings.lpJoin;
  }

  return (
    <View style={styles.row}>
      <Thumbnail {...props} />
      <View style={styles.words}>
        <SiteRow preview={props.preview} />
        <Typography variant="strong" numberOfLines={2}>
          {title ?? domainOf(url)}
        </Typography>
        <Typography variant="caption" numberOfLines={1}>
          {secondLine()}
        </Typography>
      </View>
      <Icon name="chevron-right" size={18} color={P.mute} />
    </View>
  );
}

export function PreviewPlaceholder() {
  return (
    <View style={styles.row}>
      <Skeleton width={THUMBNAIL_SIZE} height={THUMBNAIL_SIZE} radius={10} />
      <View style={[styles.words, styles.bars]}>
        <Skeleton width="40%" height={10} />
        <Skeleton width="85%" />
      </View>
    </View>
  );
}

/**
 * The first match wins: cover, avatar, small picture, our own mark, then the favicon or a link
 * icon. A preview of ours that has an avatar therefore shows the avatar and not the mark.
 */
function Thumbnail({
  preview: { authorAvatar, image, provider, favicon },
  hidden,
  isImageSmall,
}: PreviewLayoutProps) {
  // Just the avatar and the small picture are covered. A hidden preview with neither still shows
  // its mark or icon. This cover does not use onReveal, so a tap on it goes to the card around the
  // row.
  if (hidden && (authorAvatar || isImageSmall)) {
    return (
      <View style={[styles.thumbnail, styles.covered]}>
        <Icon name="eye-off" size={20} color={P.white} />
      </View>
    );
  }
  if (authorAvatar) return <Avatar uri={authorAvatar} size={THUMBNAIL_SIZE} />;
  // The card sets isImageSmall only for a picture that it has matched by address, so image is
  // present here.
  if (isImageSmall) return <UIImage source={{ uri: image }} style={styles.thumbnail} />;
  if (provider === 'corvanta') return <OwnMark size={THUMBNAIL_SIZE} />;
  return (
    <View style={styles.thumbnail}>
      {favicon ? (
        <UIImage source={{ uri: favicon }} style={styles.favicon} />
      ) : (
        <Icon name="link" color={P.mute} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10 },
  words: { flex: 1 },
  bars: { gap: 10 },
  thumbnail: {
    width: THUMBNAIL_SIZE,
    height: THUMBNAIL_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: P.surfaceAlt,
  },
  covered: { backgroundColor: P.black },
  favicon: { width: 28, height: 28, borderRadius: 6 },
});
