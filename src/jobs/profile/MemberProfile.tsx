/*
 * Shows another member's profile, with buttons to connect or accept, to open a chat and to
 * download the CV. An inactive profile gets a notice in place of the buttons and sections. Actions
 * derives its main button from the connection state in the profile; after a send it calls
 * onChanged, which reloads the profile, and the new state comes down again as props.
 */
import { answerOr } from '@/core/sending/answerOr';
import { openCorvInChat } from '@/family/extras/openCorvInChat';
import { usePack } from '@/i18n/usePack';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInProfile } from '@/jobs/client/CorvInProfile';
import { ActionButton } from '@/jobs/kit/ActionButton';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { StyleSheet, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { EmptyState } from '@/ui/states/EmptyState';

import { perksStrings } from './perksStrings';
import { ProfileFrame } from './ProfileFrame';
import { ProfileHeader } from './ProfileHeader';
import { ProfileSections } from './ProfileSections';
import { useCvExport } from './useCvExport';
import type { ProfilePage } from './useProfilePage';

interface Props {
  page: ProfilePage;
  /**
   * Also stands in for the person in the header when the profile carries no user.
   */
  userId: string;
  profile: CorvInProfile;
}

/** Another member's professional profile. */
export function MemberProfile({ page, userId, profile }: Props) {
  const strings = useCorvInStrings();
  return (
    <ProfileFrame page={page}>
      <ProfileHeader person={profile.user ?? { id: userId }} profile={profile}>
        {profile.active && <Actions userId={userId} profile={profile} onChanged={page.profile.reload} />}
      </ProfileHeader>
      {profile.active ? (
        <View style={styles.sections}>
          <ProfileSections profile={profile} owner={false} />
        </View>
      ) : (
        <EmptyState icon="briefcase" title={strings.inactiveTitle} subtitle={strings.inactiveSub} />
      )}
    </ProfileFrame>
  );
}

interface ActionsProps {
  userId: string;
  profile: CorvInProfile;
  onChanged: () => Promise<void>;
}

function Actions({ userId, profile, onChanged }: ActionsProps) {
  const strings = useCorvInStrings();
  const perks = usePack(perksStrings);
  // Goes with both the typed note and the sending. It contains the userId, so that two members do
  // not share a key.
  const what = ['connection', userId];
  const [note, setNote] = useTyped(what, '');
  const cv = useCvExport(userId);
  const chat = useSubmit(openCorvInChat);
  const { state } = profile.connection;
  // Has a label for each connection state. A new state needs an entry here, and a decision in
  // isSettled and in connect.
  const labels = {
    none: strings.connect,
    pending_in: strings.accept,
    pending_out: strings.pending,
    connected: strings.connected,
  };
  // Nothing is left to send in these two states, so the button is disabled and shows a check.
  const isSettled = state === 'pending_out' || state === 'connected';

  const connect = useSubmit(
    async () => {
      // An accepted request takes no note. Otherwise the state is none, as the button is disabled
      // in the remaining two, and the note goes out trimmed.
      const sending =
        state === 'pending_in' ? CorvIn.acceptConnection(userId) : CorvIn.connect(userId, note.trim());
      // The check compares the server's state with the one rendered here: none before and
      // pending_out now gives true, while an unchanged state gives undefined.
      await answerOr(sending, async () => {
        const { connection } = await CorvIn.profile(userId);
        return connection.state !== state || undefined;
      });
      // Cleared after the send has succeeded, so that a failed one leaves the note in its field.
      setNote('');
      // Awaited, so that the sending lasts until the reload is over and the button does not offer
      // the old action in between.
      await onChanged();
    },
    // A failure says nothing: the button and the note are still there, unless it got through all the same.
    { what, onError: () => void onChanged() },
  );

  return (
    <Form sending={connect} title={strings.connect}>
      <View style={styles.actions}>
        <ActionButton
          icon={isSettled ? 'check' : 'user-plus'}
          label={labels[state]}
          variant={isSettled ? 'neutral' : 'primary'}
          disabled={isSettled}
          loading={connect.busy}
          onPress={connect.submit}
          style={isSettled && styles.settled}
        />
        <ActionButton
          icon="message-circle"
          label={strings.corvinMessage}
          variant="secondary"
          loading={chat.busy}
          onPress={() => chat.submit(userId)}
        />
        <ActionButton
          icon="download"
          label={strings.cvApplicantDownload}
          variant="secondary"
          loading={cv.busy}
          onPress={cv.submit}
        />
      </View>
      {state === 'none' && (
        <BrandInput
          accessibilityLabel={perks.inMailNote}
          placeholder={perks.inMailNote}
          value={note}
          onChangeText={setNote}
        />
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  sections: { gap: 12, paddingHorizontal: 16 },
  // It says how the two stand, so it must stay readable.
  settled: { opacity: 1 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
