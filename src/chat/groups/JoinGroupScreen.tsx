/*
 * Shows the group behind the invite code of the route and lets the member join it. The code first
 * brings a preview; the button then joins and puts the group's room in place of this screen.
 * Failures are told apart by isVerdict: a no from the server, to the preview or to the joining,
 * ends in the notice of an invalid invite, while anything else leaves room for another try.
 */
import { refusalText } from '@/chat/core/chatErrors';
import { joinInvite, previewInvite } from '@/chat/core/groupInvites';
import { isVerdict } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { getStrings, useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { goBack, replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { watchScreen } from '@/navigation/watchScreen';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { groupStrings } from './groupStrings';

export function JoinGroupScreen() {
  const common = useStrings();
  const strings = usePack(groupStrings);
  const { code } = useRouteParams(screens.chatJoinGroup);
  const header = (
    <View style={styles.header}>
      <IconButton icon="x" label={common.close} onPress={goBack} />
      <Typography role="heading" variant="heading" center style={styles.title}>
        {strings.chatGroupInvite}
      </Typography>
      <View style={styles.balance} />
    </View>
  );
  // The key starts Invite afresh when another code arrives on the same screen, so that the error
  // of an earlier join is not held against the new invite.
  return (
    <BrandScreen showBack={false} middle={header}>
      <Invite key={code} code={code} />
    </BrandScreen>
  );
}

/**
 * A verdict gets no toast, because Invite then swaps the group for a notice that says it already.
 */
function toastUnlessRefused(error: unknown) {
  if (!isVerdict(error)) toast.show(getStrings().somethingWentWrong);
}

/** Whatever the server says no to counts as an invite that is no longer valid. */
function Invite({ code }: { code: string }) {
  const common = useStrings();
  const strings = usePack(groupStrings);
  const invite = useLoad([code], () => previewInvite(code));
  const joining = useSubmit(async () => {
    // Taken before the request, so that an answer that comes after the member has gone elsewhere
    // does not pull them into the room. They have joined all the same.
    const isStillHere = watchScreen();
    const { conversationId } = await joinInvite(code);
    if (!conversationId) throw new Error('The answer holds no room');
    // Replaced rather than pushed, so that going back from the room does not lead to the invite
    // again.
    if (isStillHere()) replace(screens.GroupChatMessage, { idRoom: conversationId });
  }, toastUnlessRefused);

  if (invite.status === 'loading') return <LoadingState />;
  // A verdict falls through to the notice below, and only other failures offer a retry.
  if (invite.status === 'failed' && !isVerdict(invite.error)) return <ErrorState onRetry={invite.reload} />;
  // A refused join drops the preview although it did load, and the button goes with it. When the
  // join fails for another reason the group stays, ready for another press.
  const group = isVerdict(joining.error) ? undefined : invite.data;
  // A preview without a name, or with an empty one, counts as an invalid invite too.
  if (!group?.name)
    return (
      <EmptyState
        icon="link-2"
        title={strings.chatInviteInvalid}
        // No new link lets in whoever is banned.
        subtitle={refusalText(joining.error, common) ?? strings.chatInviteInvalidSub}
      />
    );
  return (
    <View style={styles.group}>
      <Avatar uri={group.avatar} standIn="group" size={112} />
      <Typography role="heading" variant="title" center>
        {group.name}
      </Typography>
      <Typography color="mute">{`${group.members ?? 0} ${strings.chatMembers}`}</Typography>
      {group.description ? <Typography center>{group.description}</Typography> : null}
      <BrandButton
        title={strings.chatJoinGroup}
        loading={joining.busy}
        onPress={() => joining.submit()}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  // As wide as the button, so that the title stays in the middle.
  balance: { width: 44 },
  group: { alignItems: 'center', gap: 8, paddingTop: 24 },
  button: { alignSelf: 'stretch', marginTop: 20 },
});
