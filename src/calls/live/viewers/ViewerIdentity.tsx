/*
 * Shows who a viewer is: avatar, name with badges, and below it the handle with their relation and
 * a muted mark. Rows and the card share it, the card in a larger size. Nothing in it reacts to a
 * press, so it can lie inside a row that does.
 */
import { liveStrings } from '@/calls/live/liveStrings';
import { usePack } from '@/i18n/usePack';
import { CorvInBadge } from '@/jobs/embed/CorvInBadge';
import { corvinBadgeOf } from '@/jobs/embed/corvinBadgeOf';
import { MemberBadges } from '@/ui/marks/MemberBadges';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { LiveViewerInfo } from './LiveViewerInfo';
import { ViewerAvatar } from './ViewerAvatar';
import { tag } from './viewerRules';

interface Props {
  viewer: LiveViewerInfo;
  isHost: boolean;
  /** Of the card rather than of a row. */
  large?: boolean;
}

export function ViewerIdentity({ viewer, isHost, large }: Props) {
  const strings = usePack(liveStrings);
  const { id, name, username, muted } = viewer;
  const badgeSize = large ? 15 : 14;
  // The tag is a key into the live strings, not the text itself, which is why it can be compared
  // with "liveFriends" for the colour. Without a tag, that part of the line is left out.
  const label = tag(viewer, isHost);
  // The CorvIn badge is told not to be pressable, because in a row it sits inside the touch area
  // that opens the card.
  return (
    <View style={styles.identity}>
      <ViewerAvatar viewer={viewer} size={large ? 56 : 44} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.name}>
            {name || username}
          </Text>
          <MemberBadges member={viewer} size={badgeSize} />
          <CorvInBadge userId={id} badge={corvinBadgeOf(viewer)} size={badgeSize} pressable={false} />
        </View>
        <View style={styles.line}>
          <Typography variant="caption" color="mute" numberOfLines={1} style={styles.handle}>
            @{username}
          </Typography>
          {label && (
            <Typography variant="caption" color={label === 'liveFriends' ? 'success' : 'mute'}>
              · {strings[label]}
            </Typography>
          )}
          {muted && (
            <Typography variant="caption" color="danger">
              · {strings.liveMuted}
            </Typography>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * Name and handle may shrink and are cut to one line, which leaves room for the badges and marks
 * after them. Without the shrinking, a long name would push its badges out of view.
 */
const styles = StyleSheet.create({
  identity: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1, fontFamily: fonts.PoppinsMedium, fontSize: 15, color: P.ink },
  handle: { flexShrink: 1 },
});
