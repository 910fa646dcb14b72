/*
 * Draws the cards of the meeting rooms: an open room with its link and actions, or an ended one
 * with its recording. Both cards work from the record they are given and keep no state. Copying,
 * sharing and entering are done here, while ending is left to the parent, which takes the request
 * through onEnd and reports its progress through isEnding.
 */
import type { MeetingRecord } from '@/calls/meetings/MeetingRecord';
import { openWebUrl } from '@/core/openWebUrl';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { share } from '@/platform/share';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/Card';
import { copyWithToast } from '@/ui/copyWithToast';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { meetRoomsStrings } from './meetRoomsStrings';

/**
 * onClose closes what surrounds the card, not the meeting; onEnd is the one that asks for the
 * meeting's end.
 */
interface Props {
  room: MeetingRecord;
  isEnding: boolean;
  onEnd: () => void;
  onClose: () => void;
}

/**
 * The recording mark stands behind the number of people only while the state is 'on', so a
 * recording that is still 'starting' shows the number alone. A share that rejects is passed over
 * without a word.
 */
export function OpenRoom({ room, isEnding, onEnd, onClose }: Props) {
  const common = useStrings();
  const strings = usePack(meetRoomsStrings);
  const { code, link, title, participants, recording } = room;
  const people = fill(strings.meetRoomsPeople, { n: participants });

  // Asks the parent to close first, so that it does not still stand open when the member comes
  // back from the meeting. Only the code goes along, and the meeting's screen joins by it.
  function enter() {
    onClose();
    navigate(screens.meeting, { code });
  }

  return (
    <Card style={styles.room}>
      <View style={styles.head}>
        <Typography variant="strong" style={styles.name}>
          {title ?? strings.meetRoomsDefaultName}
        </Typography>
        {isEnding && <ActivityIndicator color={P.red} />}
      </View>
      <Text selectable style={styles.link}>
        {link}
      </Text>
      <Typography variant="caption" color="mute">
        {recording === 'on' ? `${people}  ·  ⏺` : people}
      </Typography>
      <View style={styles.actions}>
        <BrandButton
          small
          title={strings.meetRoomsCopy}
          onPress={() => copyWithToast(link, strings.meetRoomsCopied)}
        />
        <BrandButton
          small
          variant="ghost"
          title={common.share}
          onPress={() => void share.text({ message: link }).catch(() => undefined)}
        />
        <BrandButton small variant="ghost" title={strings.meetRoomsEnter} onPress={enter} />
        <BrandButton small variant="danger" title={strings.meetRoomsEnd} onPress={onEnd} />
      </View>
    </Card>
  );
}

/**
 * Needs nothing but the record, as an ended room can be neither entered nor ended. A missing or
 * empty recordingUrl gives the muted mark in place of the button, so there is no button without an
 * address to open.
 */
export function EndedRoom({ room: { title, recordingUrl } }: Pick<Props, 'room'>) {
  const strings = usePack(meetRoomsStrings);
  return (
    <Card style={styles.room}>
      <Typography variant="strong">{title ?? strings.meetRoomsDefaultName}</Typography>
      {recordingUrl ? (
        <TextButton title={strings.meetRoomsRecording} onPress={() => void openWebUrl(recordingUrl)} />
      ) : (
        <Typography color="mute">⏺ …</Typography>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  room: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  link: { fontSize: 13, color: P.info },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
