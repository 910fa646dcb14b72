/*
 * Draws one sharer below the live map, with the age of the last position and the time left. It
 * keeps no state: the caller passes the clock, so all rows change at the same tick, and decides
 * what a press on the row does.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { confirmStop } from './confirmStop';
import { remainingLabel, updatedLabel } from './liveLabels';
import type { LiveShare } from './LiveShare';
import { liveStrings } from './liveStrings';

interface Props {
  share: LiveShare;
  isMe: boolean;
  now: number;
  onPress: () => void;
}

export function SharerRow({ share, isMe, now, onPress }: Props) {
  const strings = usePack(liveStrings);
  // The empty default lets `charAt` below work without a username, and the badge then shows "?".
  const { username = '', at, expiresAt, messageId } = share;
  // Both times are in milliseconds: with 90 000 left, the label says 2 minutes, as it rounds up.
  const left = fill(strings.llvLeft, { t: remainingLabel(expiresAt - now, strings) });
  // Only the member's own row has the stop button, and `confirmStop` also ends their other running
  // shares in that chat.
  return (
    <ListRow
      title={isMe ? strings.llvYou : `@${username}`}
      subtitle={`${updatedLabel(at, now, strings)} · ${left}`}
      leading={
        <View style={[styles.badge, isMe && styles.mine]}>
          <Text style={styles.letter}>{username.charAt(0).toUpperCase() || '?'}</Text>
        </View>
      }
      action={
        isMe && (
          <TextButton title={strings.llvStop} color={P.redText} onPress={() => void confirmStop(messageId)} />
        )
      }
      onPress={onPress}
    />
  );
}

/**
 * The radius of 17 is half the width, which makes the badge round.
 */
const styles = StyleSheet.create({
  badge: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: P.success,
    borderRadius: 17,
    backgroundColor: P.surfaceAlt,
  },
  mine: { borderColor: P.red },
  letter: { fontFamily: fonts.PoppinsBold, fontSize: 14, color: P.ink },
});
