import { useState } from 'react';

import { inboxStrings } from '@/chat/inbox/inboxStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { MakesRoom } from '@/ui/layout/MakesRoom';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandBackButton } from '@/ui/screen/BrandBackButton';
import { Form } from '@/ui/screen/Form';
import { Typography } from '@/ui/text/Typography';

import { CharacterCounterTextInput } from './CharacterCounterTextInput';
import { GroupPictureRow } from './GroupPictureRow';
import { MembersPicker } from './MembersPicker';
import { type GroupHandlers, useGroupDraft } from './useGroupDraft';

const MAX_NAME_LENGTH = 30;
const MAX_DESCRIPTION_LENGTH = 150;
/** A tap that takes the focus from the search must land before the form moves the rows. */
const FORM_SHIFT_DELAY_MS = 200;

interface Props extends GroupHandlers {
  onBack: () => void;
}

export function GroupForm({ onBack, ...handlers }: Props) {
  const strings = useStrings();
  const texts = usePack(inboxStrings);
  const { draft, change, isUploading, pickPicture, addMember, removeMember, creation } =
    useGroupDraft(handlers);
  const [isSearching, setSearching] = useState(false);
  const makesRoomForResults = useDebouncedValue(isSearching, FORM_SHIFT_DELAY_MS);

  return (
    <Form sending={creation} title={texts.cGroup}>
      <MakesRoom isAway={makesRoomForResults} style={styles.form}>
        <View style={styles.header}>
          <BrandBackButton onPress={onBack} />
          <Typography role="heading" variant="title" style={styles.title}>
            {texts.cGroup}
          </Typography>
          <BrandButton small title={strings.create} loading={creation.busy} onPress={creation.submit} />
        </View>
        <GroupPictureRow picture={draft.picture} isUploading={isUploading} onPress={pickPicture} />
        <CharacterCounterTextInput
          showCharCounter
          multiline={false}
          placeholder={texts.gName}
          maxLength={MAX_NAME_LENGTH}
          value={draft.name}
          onChangeText={(name) => change({ name })}
        />
        <CharacterCounterTextInput
          showCharCounter
          multiline={false}
          placeholder={texts.what_is_group}
          maxLength={MAX_DESCRIPTION_LENGTH}
          value={draft.description}
          onChangeText={(description) => change({ description })}
        />
      </MakesRoom>
      <MembersPicker
        members={draft.members}
        onAdd={(user) => void addMember(user)}
        onRemove={removeMember}
        onSearching={setSearching}
      />
    </Form>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
});
