/*
 * Draws one inbox row: picture, title, stamp, text and the marks for unread and grouped
 * notifications. It collects the member, the string packs and the current day through hooks, hands
 * them to `contentOf`, and lays out the four values that come back. The wording is thus chosen by
 * the caller, and the card holds no rule about notification types.
 */
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { extrasStrings } from '@/family/embed/extrasStrings';
import { usePack } from '@/i18n/usePack';
import { useToday } from '@/lib/useToday';
import { moveStrings } from '@/money/balance/activity/moveStrings';
import type { InboxNotification } from '@/notifications/inbox/InboxNotification';
import { Touchable } from '@/ui/buttons/Touchable';
import { useStillPress } from '@/ui/buttons/useStillPress';
import { Icon } from '@/ui/icons/Icon';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { ContentOf } from './cardContent';
import { cardStrings } from './cardStrings';
import { NotificationPicture } from './NotificationPicture';

interface Props {
  data: InboxNotification;
  /** The general, marketplace or bank wording. */
  contentOf: ContentOf;
  /**
   * How many notifications the row stands for, itself included. The tag shows the others: 3 gives
   * "+2", and 1 shows no tag.
   */
  groupCount?: number;
  /**
   * Three states: undefined means a row that cannot unfold and has no chevron, while false and
   * true choose the chevron's direction. Passing false for a plain row would give it a chevron.
   */
  expanded?: boolean;
  onPressNotifcation: () => void;
  onLongPress: () => void;
}

export function NotificationCard({
  data,
  contentOf,
  groupCount = 1,
  expanded,
  onPressNotifcation,
  onLongPress,
}: Props) {
  const me = useCurrentUser();
  const strings = usePack(cardStrings);
  const moves = usePack(moveStrings);
  const relations = usePack(extrasStrings);
  const today = useToday();
  const press = useStillPress(onPressNotifcation);
  // All packs are loaded whichever wording was passed, as hooks must run in the same order on
  // every render. `moves` serves the bank wording, and `relations` the general one.
  const { picture, title, text, stamp } = contentOf(data, { me, strings, moves, relations, today });

  // `onLongPress` stands after the spread of `press`, so a handler of that name in `press` could
  // not replace it.
  return (
    <Touchable
      aria-expanded={expanded}
      pressedOpacity={0.8}
      {...press}
      onLongPress={onLongPress}
      style={[styles.row, !data.isRead && styles.unread]}
    >
      <View>
        <NotificationPicture picture={picture} />
        {!data.isRead && <View role="img" aria-label={strings.unread} style={styles.dot} />}
      </View>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Typography variant="strong" numberOfLines={2} style={styles.fill}>
            {title}
          </Typography>
          <Typography variant="caption" color="mute" style={styles.stamp}>
            {stamp}
          </Typography>
        </View>
        <View style={styles.line}>
          <Typography style={[styles.fill, styles.text]}>{text}</Typography>
          {groupCount > 1 && <Tag tone="info" label={`+${groupCount - 1}`} />}
          {expanded !== undefined && (
            <Icon name={expanded ? 'chevron-up' : 'chevron-down'} size={16} color={P.mute} />
          )}
        </View>
      </View>
    </Touchable>
  );
}

/**
 * `end` places the dot by the layout's direction, while the stamp is fixed to left-to-right, so
 * its digits and separators keep their order in a right-to-left language.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 10 },
  unread: { backgroundColor: P.unreadBg },
  dot: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: P.bg,
    backgroundColor: P.yellow,
  },
  texts: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  fill: { flex: 1 },
  text: { fontSize: 13, lineHeight: 19 },
  stamp: { fontSize: 11, textTransform: 'uppercase', writingDirection: 'ltr' },
});
