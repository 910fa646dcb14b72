/*
 * Draws the search for the member who is to receive a transfer and shows whom it has settled on.
 * The state lives in the choice that is passed in: typing goes to its type, a tapped suggestion to
 * pick, and the search key, the button and leaving the field to check. What comes back in the
 * choice decides which hint, suggestions and confirmation are drawn.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { balanceStrings } from '@/money/balance/balanceStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { useRoomBelow } from '@/ui/screen/useRoomBelow';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { RecipientChoice } from './useRecipient';

export function RecipientField({ choice }: { choice: RecipientChoice }) {
  const strings = useStrings();
  const s = usePack(balanceStrings);
  const { query, recipient, suggestions, checking, hasNoMatch, type, pick, check } = choice;
  // The suggestions open beneath the input, so room is asked for only while there are some.
  useRoomBelow(suggestions.length > 0);

  // The search key leaves the focus in the input, because blurOnSubmit is off; otherwise one
  // submission would set off the blur check as well. That check passes silent, since the member
  // only left the field and did not ask for a search.
  return (
    <FieldFrame label={s.walletTo} hint={hasNoMatch ? s.walletNoUserMatch : undefined} style={styles.frame}>
      <View style={styles.line}>
        <BrandInput
          placeholder={s.walletSearchUserHint}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="search"
          blurOnSubmit={false}
          value={query}
          onChangeText={type}
          onSubmitEditing={() => check()}
          onBlur={() => check({ silent: true })}
          style={styles.input}
        />
        <IconButton
          variant="soft"
          icon={recipient ? 'check' : 'search'}
          label={strings.search}
          loading={checking}
          onPress={() => check()}
        />
      </View>
      {suggestions.map((user) => (
        <ListRow
          key={user.id}
          leading={<Avatar uri={user.avatarUrl} size={36} />}
          title={user.fullName}
          subtitle={`@${user.username}`}
          onPress={() => pick(user)}
        />
      ))}
      {recipient && (
        <View style={[styles.line, styles.chosen]}>
          <Icon name="user-check" size={16} color={P.success} />
          <Typography variant="strong" color="success">
            {recipient.fullName} · @{recipient.username}
          </Typography>
        </View>
      )}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  frame: { marginTop: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  input: { flex: 1, marginBottom: 0 },
  chosen: { marginTop: 8 },
});
