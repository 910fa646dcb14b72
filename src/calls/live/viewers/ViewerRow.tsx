/*
 * Shows one line of the viewers list; pressing it hands the viewer back to the sheet, which opens
 * their card.
 */
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { money } from '@/core/format/money/money';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { FollowViewerButton } from './FollowViewerButton';
import type { LiveViewerInfo } from './LiveViewerInfo';
import type { ViewerActions } from './useViewers';
import { ViewerIdentity } from './ViewerIdentity';
import { rankOf } from './viewerRules';

interface Props extends Pick<ViewerActions, 'follow'> {
  viewer: LiveViewerInfo;
  /**
   * Counts from zero, as the list gives it.
   */
  index: number;
  isHost: boolean;
  onPress: (viewer: LiveViewerInfo) => void;
}

export function ViewerRow({ viewer, index, isHost, onPress, follow }: Props) {
  // One switch governs both the amounts and what the rank is worked out from.
  const showsAmounts = isCryptoRewardsEnabled();
  const { isMe, iFollow, gifts } = viewer;
  // The follow button lies outside the touch area, so pressing it does not open the card as well.
  // It is gone once the member follows, and unfollowing is done from the card. Amounts show
  // without decimals: 12.6 is passed on as 13.
  return (
    <View style={styles.row}>
      <Touchable onPress={() => onPress(viewer)} style={styles.body}>
        <Text style={styles.rank}>{rankOf(viewer, index, showsAmounts)}</Text>
        <ViewerIdentity viewer={viewer} isHost={isHost} />
        {showsAmounts && gifts > 0 && (
          <Typography variant="caption" color="ink">
            🎁 {money(Math.round(gifts), 0)}
          </Typography>
        )}
      </Touchable>
      {!isMe && !iFollow && <FollowViewerButton viewer={viewer} follow={follow} />}
    </View>
  );
}

/**
 * The fixed rank width keeps avatars aligned whatever the rank shows.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 60 },
  rank: { width: 26, fontSize: 16, textAlign: 'center' },
});
