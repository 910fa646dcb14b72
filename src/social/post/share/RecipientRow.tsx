/*
 * Draws the people and chats a post can be sent to as a strip of discs that scrolls sideways. The
 * list and the selection come in as props and a tap only reports the recipient through onToggle,
 * so the parent owns the state. Without recipients, a spinner, an error or a hint takes the place
 * of the strip.
 */
import { useStrings } from '@/i18n/useStrings';
import { Icon } from '@/ui/icons/Icon';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { ActivityIndicator, ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { DISC_SIZE, RoundChoice } from './RoundChoice';
import type { ShareRecipient } from './ShareRecipient';

interface Props {
  recipients: ShareRecipient[];
  selected: ShareRecipient[];
  loading: boolean;
  failed: boolean;
  emptyText: string;
  onToggle: (recipient: ShareRecipient) => void;
}

export function RecipientRow({ recipients, selected, loading, failed, emptyText, onToggle }: Props) {
  const strings = useStrings();
  // Loading and failure show only while the list is empty: with 3 recipients there and one request
  // failed, the 3 stay in view. Loading goes before failed, so the error text waits until nothing
  // is loading any more.
  if (recipients.length === 0) {
    return (
      <View style={[styles.row, styles.empty]}>
        {loading ? (
          <ActivityIndicator aria-label={strings.loading} />
        ) : (
          <Typography color="mute" center>
            {failed ? strings.loadFailed : emptyText}
          </Typography>
        )}
      </View>
    );
  }

  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {recipients.map((recipient) => {
        const { key, name, avatarUrl, isGroup } = recipient;
        // Compared by key, because after a new search the same recipient may be another object
        // than the one that was selected.
        const isSelected = selected.some((chosen) => chosen.key === key);
        return (
          <RoundChoice
            key={key}
            label={isGroup ? name : `@${name}`}
            color={P.yellow}
            selected={isSelected}
            onPress={() => onToggle(recipient)}
          >
            {isGroup && !avatarUrl ? (
              <Icon name="users" size={24} color={P.onYellow} />
            ) : (
              <InitialAvatar uri={avatarUrl} name={name} size={DISC_SIZE} />
            )}
            {isSelected && (
              <View style={styles.check}>
                <Icon name="check" size={13} color={P.onRed} />
              </View>
            )}
          </RoundChoice>
        );
      })}
    </ScrollView>
  );
}

/**
 * The empty state uses the row style too, so its height of 108 stays the same when results arrive
 * and what is below does not jump.
 */
const styles = StyleSheet.create({
  row: { height: 108, alignItems: 'center', paddingHorizontal: 6 },
  empty: { justifyContent: 'center', paddingHorizontal: 32 },
  check: {
    position: 'absolute',
    bottom: -2,
    end: -2,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 11,
    borderColor: P.surface,
    backgroundColor: P.red,
  },
});
