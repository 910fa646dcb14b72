/*
 * Shows what an import would publish: the author, the photos and videos, a caption that can be
 * edited, and where the post came from. The preview itself is never changed; the edited caption
 * lives in useTyped and is handed to publish when the button is pressed. Closing and publishing
 * are both left to the owner of the preview.
 */
import { useState } from 'react';

import { formatDuration } from '@/core/format/formatDuration';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { What } from '@/lib/underWay';
import type { Submit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import type { ImportedMedia, ImportPreview } from '@/social/import/ImportPreview';
import { importStrings } from '@/social/import/importStrings';
import { importStyles } from '@/social/import/importStyles';
import { PLATFORM_ICON } from '@/social/import/platforms';
import { useOriginText } from '@/social/import/useOriginText';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { BrandField } from '@/ui/inputs/BrandField';
import { MediaBadge } from '@/ui/marks/MediaBadge';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { MAX_CAPTION_LENGTH } from './useImport';

interface Props {
  what: What;
  link: string;
  preview: ImportPreview;
  /**
   * Gets the caption as it stands in the field, at whatever length.
   */
  publish: Submit<[caption: string]>;
  onClose: () => void;
}

export function PreviewCard({ what, link, preview, publish, onClose }: Props) {
  const common = useStrings();
  const strings = usePack(importStrings);
  // A mismatch of authors only brings up a notice, and the Publish button stays usable.
  const { platform, author, authorMismatch, media } = preview;
  const origin = useOriginText(platform, preview.originalAt);
  // The next one may be typed above it by now.
  const [previewedLink] = useState(link);
  // The post's own caption is just the starting value. What the member types is kept under the
  // link that was previewed, so it is found again when the same link is previewed later, and does
  // not turn up under another post.
  const [caption, setCaption] = useTyped(what, preview.caption, `caption of ${previewedLink}`);
  // With a limit of 500, a caption of 501 characters reads '501/500', and the same text then
  // serves as the field's error.
  const count = `${caption.length}/${MAX_CAPTION_LENGTH}`;

  return (
    <Card style={importStyles.stack}>
      <View style={importStyles.row}>
        <Icon name={PLATFORM_ICON[platform]} size={20} />
        <Typography variant="strong" numberOfLines={1} style={importStyles.fill}>{`@${author}`}</Typography>
        <IconButton icon="x" label={common.cancel} onPress={onClose} />
      </View>
      {authorMismatch && <Notice tone="danger" message={fill(strings.simNotYours, { author })} />}
      {media.length > 0 && (
        <ScrollView horizontal contentContainerStyle={importStyles.row}>
          {media.map((item, index) => (
            <MediaTile key={index} item={item} />
          ))}
        </ScrollView>
      )}
      <BrandField
        multiline
        label={strings.simCaption}
        error={caption.length > MAX_CAPTION_LENGTH ? count : undefined}
        hint={count}
        value={caption}
        onChangeText={setCaption}
        maxLength={MAX_CAPTION_LENGTH}
        containerStyle={importStyles.field}
      />
      {caption.length > MAX_CAPTION_LENGTH && (
        <Notice tone="warning" message={fill(strings.simCaptionCut, { max: MAX_CAPTION_LENGTH })} />
      )}
      <Notice tone="neutral" icon="download" message={origin} />
      <BrandButton
        title={strings.simPublish}
        loading={publish.busy}
        onPress={() => publish.submit(caption)}
      />
    </Card>
  );
}

/**
 * A video is shown by its thumbnail, or by its own address if it has none. The duration comes in
 * seconds and is formatted from milliseconds, so 90 becomes 90000.
 */
function MediaTile({ item: { type, url, thumbnailUrl, durationSec } }: { item: ImportedMedia }) {
  const isVideo = type === 'video';

  return (
    <View>
      <UIImage
        source={{ uri: isVideo ? (thumbnailUrl ?? url) : url }}
        standIn="picture"
        style={styles.tile}
      />
      {isVideo && (
        <MediaBadge icon="play" label={formatDuration(durationSec * 1000)} style={styles.duration} />
      )}
    </View>
  );
}

/**
 * The tiles have a fixed size, so the row keeps its height while pictures load. The badge's start
 * follows the reading direction.
 */
const styles = StyleSheet.create({
  tile: { width: 120, height: 150, borderRadius: 12 },
  duration: { start: 6, bottom: 6 },
});
