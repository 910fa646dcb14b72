/*
 * Draws one saved account, with its picture, names, state and the control that fits the sheet's
 * mode. It holds no state: a tap hands the whole account back to the sheet's callbacks, which
 * decide what follows.
 */
import type { AccountRow } from '@/accounts/saved/listAccounts';
import { cleanProfileUrl } from '@/core/format/urls';
import { useStrings } from '@/i18n/useStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Shared with the sheet, whose action icons take the same width.
 */
export const AVATAR_SIZE = 46;

interface Props {
  account: AccountRow;
  hasNews: boolean;
  isManaging: boolean;
  onChoose: (account: AccountRow) => void;
  onRemove: (account: AccountRow) => void;
}

export function SavedAccountRow({ account, hasNews, isManaging, onChoose, onRemove }: Props) {
  const strings = useStrings();
  const { active, username } = account;
  // An empty name falls back to the username too, which then stands in both lines.
  const name = account.name || username;

  // While managing, the large touch area is disabled, so a tap beside the remove button can't
  // switch accounts. That button lies outside the area and therefore still works. The account in
  // use gets a label in its place, as it can't be removed.
  return (
    <View style={styles.row}>
      <Touchable
        accessibilityLabel={`@${username}`}
        selected={active}
        disabled={isManaging}
        onPress={() => onChoose(account)}
        style={[styles.row, styles.grow]}
      >
        <View>
          <InitialAvatar uri={cleanProfileUrl(account.avatarUrl)} name={name} size={AVATAR_SIZE} />
          {hasNews && <View testID="account-news" style={styles.news} />}
        </View>
        <View style={styles.grow}>
          <Typography variant="strong" numberOfLines={1}>
            {name}
          </Typography>
          <Typography variant="caption" numberOfLines={1}>
            @{username}
          </Typography>
          {account.needsReauth && (
            <Typography variant="caption" color="redText">
              {strings.acctNeedsLogin}
            </Typography>
          )}
        </View>
        {!isManaging && (
          <View style={[styles.radio, active && styles.chosen]}>
            {active && <Icon name="check" size={15} color={P.onRed} />}
          </View>
        )}
      </Touchable>
      {isManaging && active && <Typography variant="eyebrow">{strings.acctActive}</Typography>}
      {isManaging && !active && (
        <BrandButton small variant="danger" title={strings.acctRemove} onPress={() => onRemove(account)} />
      )}
    </View>
  );
}

/**
 * The row style serves twice, for the whole line and for the touch area within it. Each radius is
 * half the width, 7 of 14 and 12 of 24, which makes circles, and the dot's border in the surface
 * colour sets it off from the picture.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 66 },
  grow: { flex: 1 },
  news: {
    position: 'absolute',
    top: -1,
    end: -1,
    width: 14,
    height: 14,
    borderWidth: 2,
    borderColor: P.surface,
    borderRadius: 7,
    backgroundColor: P.red,
  },
  radio: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: P.mute,
    borderRadius: 12,
  },
  chosen: { borderColor: P.red, backgroundColor: P.red },
});
