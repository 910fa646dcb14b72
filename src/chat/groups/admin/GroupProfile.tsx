/*
 * Shows a group's picture, name and description, as fields and buttons to whoever may edit them
 * and as plain text to everybody else. Picture, texts and invite link each have a submit of their
 * own, so that one which is busy or has failed does not hold up the others. The room comes in as a
 * prop and is not changed here: the work is left to the helpers and hooks for groups.
 */
import { changeGroupPicture } from '@/chat/groups/groupChanges';
import { groupStrings } from '@/chat/groups/groupStrings';
import { useGroupTexts } from '@/chat/groups/useGroupTexts';
import { useInviteLink } from '@/chat/groups/useInviteLink';
import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { BrandField } from '@/ui/inputs/BrandField';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { Form } from '@/ui/screen/Form';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

const PICTURE_QUALITY = 0.9;

interface Props {
  room: RoomDetail;
  mayEdit: boolean;
}

/** The group's picture, name and description, and its invite link. */
export function GroupProfile({ room, mayEdit }: Props) {
  const common = useStrings();
  const strings = usePack(groupStrings);
  const picture = useSubmit(
    async () => {
      // Only a truthy answer brings the toast. A falsy one ends the submit quietly, as neither a
      // success nor a failure.
      if (await changeGroupPicture(room.id, PICTURE_QUALITY)) toast.show(strings.chatGroupIconUpdated);
    },
    () => toast.show(common.chatSettingFailed),
  );

  // Name and description appear once: whoever may edit finds them in the fields of the form, so
  // the plain texts are left out. The form and the invite rows are mounted for editors only, so
  // their hooks do not run for plain members.
  return (
    <View>
      <View style={styles.picture}>
        <UserAvatar image={room.avatar} standIn="group" size={96} />
        {mayEdit ? (
          <TextButton
            title={strings.changePicture}
            disabled={picture.busy}
            onPress={() => picture.submit()}
          />
        ) : (
          <>
            <Typography role="heading" variant="title" center>
              {room.name ?? ''}
            </Typography>
            {room.description ? <Typography center>{room.description}</Typography> : null}
          </>
        )}
      </View>
      {mayEdit && <ProfileForm room={room} />}
      {mayEdit && <InviteRows room={room} />}
    </View>
  );
}

function ProfileForm({ room }: { room: RoomDetail }) {
  const common = useStrings();
  const strings = usePack(groupStrings);
  // The typed texts are held by the hook and not by the form. Each field passes type only its own
  // part, so that typing a name says nothing about the description.
  const { what, name, description, type, save } = useGroupTexts(room);
  const saving = useSubmit(
    async () => {
      await save();
      // Reached only when save has resolved. If it rejects, onError speaks instead.
      toast.show(strings.saved);
    },
    { what, onError: () => toast.show(common.chatSettingFailed) },
  );

  // The name is checked before anything is submitted: one made of spaces trims to an empty string,
  // which is falsy, so a toast asks for a name and no request goes out. An empty description
  // passes, as a group can do without one.
  return (
    <Form sending={saving} title={strings.groupSettings}>
      <View style={styles.form}>
        <BrandField label={strings.groupName} value={name} onChangeText={(text) => type({ name: text })} />
        <BrandField
          multiline
          label={strings.groupDescription}
          value={description}
          onChangeText={(text) => type({ description: text })}
        />
        <BrandButton
          title={common.save}
          loading={saving.busy}
          onPress={() => (name.trim() ? saving.submit() : toast.show(strings.chatGroupNameRequired))}
        />
      </View>
    </Form>
  );
}

function InviteRows({ room }: { room: RoomDetail }) {
  const strings = usePack(groupStrings);
  // Both rows share this one submit, and only the renewal passes true. Whichever is pressed, both
  // show a spinner, since busy does not tell them apart. The spinner is hidden from screen
  // readers.
  const invite = useInviteLink(room.id, room.name);
  return (
    <BrandSection>
      <BrandRow
        icon="link-2"
        label={strings.inviteLink}
        sub={strings.inviteLinkSub}
        right={invite.busy && <ActivityIndicator aria-hidden color={P.mute} />}
        onPress={() => invite.submit()}
      />
      <BrandRow
        icon="refresh-cw"
        label={strings.renewLink}
        sub={strings.renewLinkSub}
        right={invite.busy && <ActivityIndicator aria-hidden color={P.mute} />}
        onPress={() => invite.submit(true)}
      />
    </BrandSection>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', gap: 6, paddingBottom: 12 },
  form: { gap: 12, marginBottom: 16 },
});
