import { useFirebaseUser } from '@/chat/documents/chatProfiles';
import { PresenceDot } from '@/chat/inbox/PresenceDot';
import { getName } from '@/core/format/names';
import type { User } from '@/core/user/User';
import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

export interface PressedMember {
  item: User;
  index: number;
}

interface Props extends PressedMember {
  onPress: (member: PressedMember) => void;
  /** When given, the row ends with a check box. */
  isSelected?: boolean;
  isShowSend?: boolean;
  /** Their chat is on its way: a spinner takes the arrow's place. */
  isBusy?: boolean;
}

export function MemberItem({ item, index, onPress, isSelected, isShowSend, isBusy }: Props) {
  const strings = useStrings();
  const { firebaseUser } = useFirebaseUser(item.id);
  const hasCheckBox = isSelected !== undefined;

  return (
    <Touchable
      role={hasCheckBox ? 'checkbox' : 'button'}
      aria-checked={isSelected}
      onPress={() => onPress({ item, index })}
      style={styles.row}
    >
      <View>
        <Avatar uri={item.avatarUrl ?? item.avatarThumbnailUrl} size={52} />
        {firebaseUser?.online === true && <PresenceDot />}
      </View>
      <View style={styles.names}>
        <Typography variant="strong" numberOfLines={1}>
          {getName(item)}
        </Typography>
        {item.username ? (
          <Typography variant="caption" numberOfLines={1}>
            @{item.username}
          </Typography>
        ) : null}
      </View>
      {isShowSend && (
        <View style={[styles.mark, styles.filled, styles.send]}>
          {isBusy ? (
            <ActivityIndicator aria-label={strings.loading} size="small" color={P.onYellow} />
          ) : (
            <Icon name="send" size={16} color={P.onYellow} />
          )}
        </View>
      )}
      {hasCheckBox && (
        <View style={[styles.mark, isSelected && styles.filled]}>
          {isSelected && <Icon name="check" size={16} color={P.onYellow} />}
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 16, paddingVertical: 8 },
  names: { flex: 1 },
  mark: {
    width: 24,
    height: 24,
    borderRadius: 7,
    borderWidth: 1.5,
    borderColor: P.mute,
    alignItems: 'center',
    justifyContent: 'center',
  },
  filled: { borderWidth: 0, backgroundColor: P.yellow },
  send: { width: 36, height: 36, borderRadius: 12 },
});
