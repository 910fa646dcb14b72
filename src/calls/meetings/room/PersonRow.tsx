/*
 * Draws one participant as a list row with avatar, name, marks and microphone state. When the
 * viewer is a host, rows of other people also get buttons to mute or invite to speak, and to
 * remove. These buttons send requests by meeting id and identity; the row itself changes only when
 * new participant data arrives.
 */
import { inviteToSpeak, muteInMeeting, removeFromMeeting } from '@/calls/meetings/meetingApi';
import { meetingStrings } from '@/calls/meetings/meetingStrings';
import { metaOf, nameOf } from '@/calls/room/ParticipantMeta';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import type { RoomParticipant } from '@/platform/mediaRoom/MediaRoom';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

import type { Meet } from './Meet';
import { useAdminCall } from './useAdminCall';

interface Props {
  person: RoomParticipant;
  isHandUp: boolean;
  /**
   * This admin tells whether the viewer is a host. The admin read from the person's metadata below
   * tells whether the person in the row is one, and only adds a mark to the title.
   */
  meet: Pick<Meet, 'meeting' | 'admin'>;
}

export function PersonRow({ person, isHandUp, meet }: Props) {
  const strings = usePack(meetingStrings);
  const { isLocal, hasMicrophoneOn } = person;
  const { avatarUrl, admin } = metaOf(person);
  const name = nameOf(person);
  // Parts that don't apply are false and are filtered out before joining, with the spacing kept
  // inside each part. A remote host called Member 3 with a hand up becomes '✋ Member 3 · '
  // followed by the host label.
  const title = [
    isHandUp && '✋ ',
    name,
    isLocal && ` (${strings.meetYou})`,
    admin && ` · ${strings.meetHost}`,
  ];
  return (
    <ListRow
      title={title.filter(Boolean).join('')}
      leading={<InitialAvatar uri={avatarUrl} name={name} size={40} />}
      trailing={
        <Icon
          name={hasMicrophoneOn ? 'mic' : 'mic-off'}
          size={16}
          color={hasMicrophoneOn ? P.mute : P.redText}
        />
      }
      action={meet.admin && !isLocal && <HostActions person={person} meetingId={meet.meeting.id} />}
    />
  );
}

/**
 * Rendered only for a host, and never on the host's own row. An open microphone can be muted
 * directly; a closed one can only be answered with an invitation, since the person has to agree to
 * open it on their own device.
 */
function HostActions({ person, meetingId }: { person: RoomParticipant; meetingId: string }) {
  const common = useStrings();
  const strings = usePack(meetingStrings);
  const adminCall = useAdminCall();
  const { identity, hasMicrophoneOn } = person;

  // Asks first and shows the person's name as the message, so the host can see who is about to go.
  // Muting and inviting skip this question because they are easily undone.
  async function remove() {
    const isSure = await confirmAlert({
      title: strings.meetRemoveTitle,
      message: nameOf(person),
      cancelText: common.cancel,
      confirmText: strings.meetRemove,
      destructive: true,
    });
    if (isSure) adminCall(removeFromMeeting(meetingId, identity));
  }

  return (
    <View style={styles.actions}>
      {hasMicrophoneOn ? (
        <IconButton
          icon="volume-x"
          color={P.accent}
          label={strings.meetMute}
          onPress={() => adminCall(muteInMeeting(meetingId, identity))}
        />
      ) : (
        <IconButton
          icon="mic"
          color={P.accent}
          label={strings.meetSpeakInvite}
          onPress={() => adminCall(inviteToSpeak(meetingId, identity), strings.meetSpeakInviteSent)}
        />
      )}
      <IconButton icon="user-x" color={P.redText} label={strings.meetRemove} onPress={() => void remove()} />
    </View>
  );
}

const styles = StyleSheet.create({ actions: { flexDirection: 'row' } });
