/*
 * Shows one waiting message with its preview and local send time, and offers to send it now, move
 * it or delete it. The three buttons share one `submit`, and a spinner takes their place while it
 * is busy. The row holds no copy of the message: `waiting` makes the change, and `onChanged` has
 * the parent load the list again.
 */
import { BRAND } from '@/chat/core/BRAND';
import { chatFeatureError } from '@/chat/core/chatErrors';
import type { ScheduledMessage } from '@/chat/core/scheduledApi';
import { roomStrings } from '@/chat/room/roomStrings';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { preview } from './preview';
import { pickSendTime, waiting } from './scheduling';

interface Props {
  roomId: string;
  entry: ScheduledMessage;
  /**
   * Its promise is waited for as part of the change, and a rejection here would take the place of
   * the change's own outcome.
   */
  onChanged: () => Promise<void>;
}

export function ScheduledRow({ roomId, entry, onChanged }: Props) {
  const common = useStrings();
  const strings = usePack(roomStrings);
  // As `finally` calls `onChanged`, the list is loaded again after a failed change too, which may
  // have reached the service all the same.
  const { submit, busy } = useSubmit(
    (change: () => Promise<void>) => change().finally(onChanged),
    (error) => toast.show(chatFeatureError(error, common)),
  );

  // A refusal can come as a regular answer: `waiting.sendNow` then resolves to false and throws
  // nothing, so the toast has to be shown here.
  async function sendNow() {
    if (!(await waiting.sendNow(roomId, entry.id))) toast.show(strings.scheduleSendFailed);
  }

  // Without a picked time nothing is moved, though the list is still loaded again.
  async function move() {
    const sendAt = await pickSendTime();
    if (sendAt) await waiting.move(roomId, entry.id, sendAt);
  }

  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Typography numberOfLines={2}>{preview(entry)}</Typography>
        <View style={styles.time}>
          <Icon name="clock" size={12} color={P.mute} />
          <Typography variant="caption">{localDate(entry.sendAt).format('DD MMM · HH:mm')}</Typography>
        </View>
      </View>
      {busy ? (
        <ActivityIndicator aria-hidden color={BRAND.red} />
      ) : (
        <>
          <IconButton
            icon="send"
            label={strings.scheduleSendNow}
            size={19}
            color={BRAND.red}
            onPress={() => submit(sendNow)}
          />
          <IconButton icon="clock" label={strings.scheduleMove} size={19} onPress={() => submit(move)} />
          <IconButton
            icon="trash-2"
            label={common.delete}
            size={19}
            onPress={() => submit(() => waiting.cancel(roomId, entry))}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  texts: { flex: 1, gap: 2 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
