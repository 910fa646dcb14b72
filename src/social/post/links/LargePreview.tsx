/*
 * Stacks a wide picture above the site, the title and the description, leaving out text that the
 * preview lacks. PreviewPicture gets all the props because it may call onImageSmall, after which
 * the card changes to the compact layout.
 */
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { PreviewLayoutProps } from './PreviewLayoutProps';
import { PreviewPicture } from './PreviewPicture';
import { SiteRow } from './SiteRow';

export function LargePreview(props: PreviewLayoutProps) {
  // A description equal to the title is left out below, so the card does not say the same thing
  // twice.
  const { title, description } = props.preview;
  return (
    <>
      <PreviewPicture {...props} />
      <View style={styles.words}>
        <SiteRow preview={props.preview} />
        {title ? (
          <Typography variant="strong" numberOfLines={2}>
            {title}
          </Typography>
        ) : null}
        {description && description !== title ? (
          <Typography variant="caption" numberOfLines={2}>
            {description}
          </Typography>
        ) : null}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  words: { gap: 3, padding: 12 },
});
