/*
 * Fills the feed's page when there is no video to show: a spinner while loading, otherwise an
 * icon, two texts and a refresh button. Whether it failed or is merely empty changes the icon and
 * the texts, but the button calls `onRetry` in both cases.
 */
import { usePack } from '@/i18n/usePack';
import { videoStrings } from '@/media/video/videoStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { FeedScope } from './fetchVideoPage';

interface Props {
  scope: FeedScope;
  isLoading: boolean;
  failed: boolean;
  onRetry: () => void;
}

/** What the feed shows while it has no video. Its ground is black in every theme. */
export function FeedPlaceholder({ scope, isLoading, failed, onRetry }: Props) {
  const strings = usePack(videoStrings);
  // Loading comes before failure, so a retry shows the spinner even if `failed` is still set from
  // the last try.
  if (isLoading)
    return (
      <ActivityIndicator aria-label={strings.loading} size="large" color={P.white} style={styles.page} />
    );

  // Depends on the scope, as an empty 'following' feed has its own hint. A failure shows
  // `loadFailedHint` instead, whatever the scope.
  const emptyHint = scope === 'following' ? strings.emptyFollowing : strings.emptyForYou;
  return (
    <View style={styles.page}>
      <Icon name={failed ? 'wifi-off' : 'film'} size={44} color={P.white} />
      <Typography variant="heading" color="white" center>
        {failed ? strings.loadFailed : strings.emptyTitle}
      </Typography>
      <Typography color="white" center>
        {failed ? strings.loadFailedHint : emptyHint}
      </Typography>
      <BrandButton small title={strings.refresh} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
});
