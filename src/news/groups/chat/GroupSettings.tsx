/*
 * Shows a sheet in which a member edits the city kept with a hidden group and whether it is shown,
 * or leaves the group. The inner form holds the edits in local state and writes them to the store
 * only on save. Saving and leaving are separate submits: saving has closing the sheet as its last
 * step, leaving has going back a screen. Both send their errors to the toast.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { goBack } from '@/navigation/navigate';
import { groupStrings } from '@/news/groups/groupStrings';
import type { HiddenGroup } from '@/news/groups/store/HiddenGroup';
import { leaveGroup, setGroupPrefs } from '@/news/groups/store/hiddenGroups';
import { confirmAlert } from '@/platform/confirmAlert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { Form } from '@/ui/screen/Form';
import { toast } from '@/ui/toast';

import { groupChatText } from './groupChatStrings';

interface Props {
  visible: boolean;
  group: HiddenGroup;
  onClose: () => void;
  onSaved: () => void;
}

export function GroupSettings({ visible, onClose, ...form }: Props) {
  const { settings } = usePack(groupChatText);
  return (
    <Sheet visible={visible} onClose={onClose} title={settings} contentStyle={styles.form}>
      <SettingsForm {...form} onClose={onClose} />
    </Sheet>
  );
}

function SettingsForm({ group, onClose, onSaved }: Omit<Props, 'visible'>) {
  const strings = usePack(groupStrings);
  const chatText = usePack(groupChatText);
  // State is seeded on mount only, so a group that changes later does not overwrite what is being
  // typed.
  const [city, setCity] = useState(group.city ?? '');
  // Only an explicit false turns the switch off; a group with no stored choice starts with it on.
  const [showCity, setShowCity] = useState(group.showCity !== false);
  const { groupPublicId } = group;

  const saving = useSubmit(
    async () => {
      // onSaved runs only after the write resolves, so a rejected write skips it. The hint flag is
      // set on each save, even with the city left blank.
      await setGroupPrefs(groupPublicId, { city, showCity, hasSeenCityHint: true });
      onSaved();
    },
    { onError: toast.show, onDone: onClose },
  );

  const leaving = useSubmit(
    async () => {
      const isSure = await confirmAlert({
        title: strings.leaveQuestion,
        message: strings.leaveWarning,
        confirmText: strings.leaveGroup,
        cancelText: chatText.cancel,
        destructive: true,
      });
      // Declining returns false before leaveGroup runs, so the group is kept.
      if (!isSure) return false;
      await leaveGroup(groupPublicId);
      return true;
    },
    { onError: toast.show, onDone: goBack },
  );

  return (
    <Form sending={[saving, leaving]} title={chatText.settings}>
      <BrandField
        label={chatText.city}
        placeholder={chatText.cityPh}
        hint={chatText.cityNote}
        maxLength={60}
        value={city}
        onChangeText={setCity}
      />
      <BrandRow label={chatText.showCity} toggle={{ value: showCity, onValueChange: setShowCity }} />
      <BrandButton
        title={chatText.save}
        variant="secondary"
        loading={saving.busy}
        onPress={() => saving.submit()}
      />
      <BrandButton
        title={strings.leaveGroup}
        variant="danger"
        icon="log-out"
        loading={leaving.busy}
        onPress={() => leaving.submit()}
      />
    </Form>
  );
}

const styles = StyleSheet.create({ form: { gap: 14 } });
