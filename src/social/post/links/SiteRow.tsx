/*
 * Names the site that a link leads to, with a small icon in front. Our own links get the mark even
 * when a favicon came along, another site without a favicon shows its name alone, and the domain
 * replaces a missing siteName.
 */
import type { LinkPreview } from '@/social/post/LinkPreview';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { OwnMark } from './OwnMark';

export function SiteRow({ preview: { provider, favicon, siteName, domain } }: { preview: LinkPreview }) {
  const siteIcon = favicon ? <UIImage source={{ uri: favicon }} style={styles.icon} /> : null;
  return (
    <View style={styles.row}>
      {provider === 'corvanta' ? <OwnMark size={16} /> : siteIcon}
      <Typography variant="eyebrow" numberOfLines={1} style={styles.name}>
        {siteName ?? domain}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  icon: { width: 16, height: 16, borderRadius: 4 },
  name: { flexShrink: 1, letterSpacing: 0.8 },
});
