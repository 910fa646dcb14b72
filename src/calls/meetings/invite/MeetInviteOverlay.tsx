/*
 * Listens on the socket for invitations to meetings and draws the current one as a dialog with two
 * answers. A payload is read into an invitation and handed to showMeetInvite, which decides
 * whether it shows, becomes a toast or is dropped; the dialog only follows the currentInvite
 * store. Both answers close the invitation in that store first, then tell the server or open the
 * meeting's screen.
 */
import { declineMeetInvite } from '@/calls/meetings/meetingApi';
import { closeMeetInvite, currentInvite, inviteText, showMeetInvite } from '@/calls/meetings/meetInvite';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { usePack } from '@/i18n/usePack';
import { readId, readNumber, readRecord, unwrapData } from '@/lib/read';
import { useLastPresent } from '@/lib/useLastPresent';
import { useStore } from '@/lib/useStore';
import { appLock } from '@/navigation/appLock';
import { arrive } from '@/navigation/clearTheWay';
import { screens } from '@/navigation/screens';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { Dialog } from '@/ui/overlays/Dialog';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { type MeetInvite, readMeetInvite } from './MeetInvite';
import { meetInviteStrings } from './meetInviteStrings';

/** Shows the invitation to a meeting over whatever the member is doing. */
export function MeetInviteOverlay() {
  const invite = useStore(currentInvite);
  // Keeps the last invitation once the store is back to null, so the dialog still has something to
  // draw while it closes.
  const shown = useLastPresent(invite);

  // Nothing of it shows above the lock.
  const isUnlocked = useStore(appLock, ({ status }) => status === 'open');

  // An unreadable payload reaches showMeetInvite as undefined and is dropped there.
  useSocketEvent('MEETING_INVITE', (payload) =>
    showMeetInvite(readMeetInvite(readRecord(unwrapData(payload)).invite)),
  );
  useSocketEvent('MEETING_INVITE_CLOSED', (payload) => {
    const { meetingId } = readRecord(unwrapData(payload));
    // An id that is zero or no number is ignored, so no meeting gets marked as answered by it. It
    // is passed on as text, the form in which the store compares ids.
    if (readNumber(meetingId)) closeMeetInvite(readId(meetingId) ?? '');
  });

  if (!shown) return null;
  return (
    <Dialog
      visible={invite !== null && isUnlocked}
      closeOnBackdrop={false}
      label="CORVANTA MEET"
      onClose={() => invite && closeMeetInvite(invite.meetingId)}
    >
      <Question invite={shown} />
    </Dialog>
  );
}

function Question({ invite }: { invite: MeetInvite }) {
  const strings = usePack(meetInviteStrings);
  const { meetingId, code, by } = invite;

  // Closing first takes the dialog away without waiting for the server, and marks the meeting as
  // answered, so a repeated invitation stays quiet for a minute. The request swallows its own
  // failure, so nothing has to be caught here.
  function decline() {
    closeMeetInvite(meetingId);
    void declineMeetInvite(meetingId);
  }

  // The invitation is closed by the meeting's id, while the screen is opened by its code.
  function join() {
    closeMeetInvite(meetingId);
    arrive(screens.meeting, { code });
  }

  return (
    <View style={styles.question}>
      {by.avatarUrl ? (
        <Avatar uri={by.avatarUrl} size={72} />
      ) : (
        <View style={styles.disc}>
          <Icon name="video" size={30} color={P.onRed} />
        </View>
      )}
      <Typography variant="eyebrow">CORVANTA MEET</Typography>
      <Typography center>{inviteText(invite)}</Typography>
      <View style={[pair.row, styles.buttons]}>
        <BrandButton variant="ghost" title={strings.meetInviteDecline} onPress={decline} style={pair.half} />
        <BrandButton title={strings.meetInviteJoin} onPress={join} style={pair.half} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  question: { alignItems: 'center', gap: 12 },
  disc: {
    width: 72,
    height: 72,
    borderRadius: 36,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.red,
  },
  buttons: { alignSelf: 'stretch', marginTop: 8 },
});
