/*
 * Turns an address into a card that opens the link when tapped. The fetched preview and the one
 * saved with a post are combined by shownPreview, and layoutOf picks one of four layouts for the
 * result. A layout can report its picture as too small, which makes the card draw again in compact
 * form.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { LinkPreview } from '@/social/post/LinkPreview';
import { isSensitive } from '@/social/post/sensitive/isSensitive';
import { useSensitiveHidden } from '@/social/post/sensitive/useSensitiveHidden';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { CompactPreview, PreviewPlaceholder } from './CompactPreview';
import { useLinkPreview } from './fetchLinkPreview';
import { LargePreview } from './LargePreview';
import { MusicPreview } from './MusicPreview';
import { openPreviewLink } from './openPreviewLink';
import { OwnPostPreview } from './OwnPostPreview';
import { fromSaved, layoutOf, shownPreview } from './previewRules';

const LAYOUTS = { music: MusicPreview, post: OwnPostPreview, large: LargePreview, compact: CompactPreview };

interface Props {
  url: string;
  /** The preview that came with a post. It shows until the server's arrives. */
  saved?: LinkPreview;
  sensitive?: boolean;
  /** Closes the sheet around the card first. */
  closeThen?: (open: () => void) => void;
  style?: StyleProp<ViewStyle>;
}

export function LinkPreviewCard({ url, saved, sensitive, closeThen = (open) => open(), style }: Props) {
  const live = useLinkPreview(url);
  // One mark out of the three is enough to hide the picture. The live answer can add a mark when
  // it arrives but cannot cancel the others.
  const [hidden, reveal] = useSensitiveHidden(
    sensitive || isSensitive(saved) || isSensitive(live.data),
    `lp:${url}`,
  );
  // Keeps the address of the small picture and not a flag, so a different image from the live
  // preview gets its own try at the large layout.
  const [smallImage, setSmallImage] = useState<string>();
  const savedForm = fromSaved(saved, url);

  // The placeholder needs both: still loading and nothing usable saved. Once loading ends without
  // a preview, shownPreview builds one from the address.
  if (live.loading && !savedForm) {
    return (
      <View style={[styles.card, style]}>
        <PreviewPlaceholder />
      </View>
    );
  }

  const preview = shownPreview(url, live.data, savedForm);
  // The check for undefined matters for a preview without an image, since undefined would
  // otherwise equal undefined and count as small.
  const isImageSmall = smallImage !== undefined && smallImage === preview.image;
  const Layout = LAYOUTS[layoutOf(preview, isImageSmall)];

  return (
    <Touchable
      role="link"
      pressedOpacity={0.85}
      onPress={() => closeThen(() => openPreviewLink(preview))}
      style={[styles.card, style]}
    >
      <Layout
        preview={preview}
        hidden={hidden}
        onReveal={reveal}
        isImageSmall={isImageSmall}
        onImageSmall={() => setSmallImage(preview.image)}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 14,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
});
