/*
 * Edits a group's name, description and picture in one sheet. The two texts come from
 * useGroupTexts, which supplies their values, the type function both inputs write through, and the
 * save. The save button runs a check for empty fields first, and a successful save closes the
 * sheet. The picture is changed by a submission of its own, which neither waits for the texts nor
 * closes the sheet.
 */
import { useWindowDimensions } from 'react-native';

import { changeGroupPicture } from '@/chat/groups/groupChanges';
import { useGroupTexts } from '@/chat/groups/useGroupTexts';
import { CharacterCounterTextInput } from '@/chat/inbox/sheets/CharacterCounterTextInput';
import type { RoomDetail } from '@/chat/room/history/RoomDetail';
import { readFailure } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { HOUR_MS } from '@/lib/durations';
import { useSubmit } from '@/lib/useSubmit';
import { useKeepTyped } from '@/lib/useTyped';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { fixedGroupStrings, olderGroupStrings } from './olderGroupStrings';

/**
 * Both limits act on the inputs through maxLength. The check before saving looks only for empty
 * fields, not at length.
 */
const MAX_NAME_LENGTH = 30;
const MAX_DESCRIPTION_LENGTH = 150;
/**
 * A window 800 high gives a sheet of 640.
 */
const SHARE_OF_WINDOW = 0.8;

interface Props {
  visible: boolean;
  roomInfo: RoomDetail;
  onClose: () => void;
}

/** It follows the group, but keeps what was typed until that is saved, also while it is closed. */
export function EditGroupBottomSheet({ visible, roomInfo, onClose }: Props) {
  const common = useStrings();
  const strings = usePack(olderGroupStrings);
  const notices = usePack(fixedGroupStrings);
  const height = useWindowDimensions().height * SHARE_OF_WINDOW;
  // The value of what ties the steps together: the typed text is kept under it and the save is
  // submitted under it, so both must get the same one.
  const { what, name, description, type, save } = useGroupTexts(roomInfo);
  useKeepTyped(what, HOUR_MS);

  const saving = useSubmit(save, {
    what,
    // The sheet stays open after a failure, because onClose is passed only as onDone, and the
    // typed text can be saved again.
    onError: () => toast.show(notices.editFailed),
    onDone: onClose,
  });
  // A failure is only logged, with no toast. The picture shown is roomInfo.avatar, so a new one
  // appears when the group itself changes.
  const picture = useSubmit(
    () => changeGroupPicture(roomInfo.id),
    (error) => console.warn('Changing a group picture failed:', readFailure(error).message),
  );

  // Stops at the first empty field, so with both empty only the missing name is mentioned. Nothing
  // is submitted until both have text.
  function check() {
    if (!name) toast.show(notices.noName);
    else if (!description) toast.show(notices.noDescription);
    else saving.submit();
  }

  // The sheet is given the save as sending, but not the picture's submission, whose progress shows
  // only on its own button.
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      sending={saving}
      closeOnBackdrop={false}
      height={height}
      title={strings.edit_group}
      right={<TextButton title={common.save} onPress={check} />}
    >
      <View style={styles.form}>
        <View style={styles.picture}>
          <UserAvatar image={roomInfo.avatar} standIn="group" size={110} />
          <IconButton
            icon="edit-2"
            variant="primary"
            size={18}
            label={strings.changePicture}
            loading={picture.busy}
            onPress={() => picture.submit()}
            style={styles.edit}
          />
        </View>
        <Typography variant="strong">{strings.name_of_group}</Typography>
        <CharacterCounterTextInput
          showCharCounter
          multiline={false}
          accessibilityLabel={strings.name_of_group}
          placeholder={strings.ttitle_edit_gname}
          maxLength={MAX_NAME_LENGTH}
          value={name}
          onChangeText={(text) => type({ name: text })}
        />
        <Typography variant="strong">{strings.Description}</Typography>
        <CharacterCounterTextInput
          showCharCounter
          accessibilityLabel={strings.Description}
          placeholder={strings.title_edit_gdescription}
          maxLength={MAX_DESCRIPTION_LENGTH}
          value={description}
          onChangeText={(text) => type({ description: text })}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  form: { gap: 10, paddingBottom: 24 },
  picture: { alignSelf: 'center', marginBottom: 8 },
  edit: { position: 'absolute', end: -6, bottom: -6 },
});
