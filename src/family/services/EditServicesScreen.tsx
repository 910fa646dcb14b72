/*
 * Shows the member's own services and swaps the list for a form while one is being added or
 * edited. A single editor holds the state for both views, and whether its `form` is set decides
 * which is drawn. Both wait for the loaded services, because the form needs the member's stores
 * from the same answer.
 */
import { ExtrasCard } from '@/family/extras/ExtrasCard';
import { openStoreForm } from '@/family/extras/openStoreForm';
import { useExtras } from '@/family/extras/useExtras';
import { goBack } from '@/navigation/navigate';
import { useBackButton } from '@/navigation/useBackButton';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import type { ProfileServices } from './OfferedService';
import { ServiceCard } from './ServiceCard';
import { ServiceFields } from './ServiceFields';
import { fromService, NEW_SERVICE } from './ServiceForm';
import { type ServicesEditor, useServicesEditor } from './useServicesEditor';

export function EditServicesScreen() {
  const { ui } = useExtras();
  const editor = useServicesEditor();
  const { services, form, saving } = editor;
  // With a form open, going back leaves the form through the editor, and without one it leaves the
  // screen. The screen's own back control and useBackButton get the same function, so neither can
  // skip the form.
  const goOut = form ? () => void editor.leaveForm() : goBack;
  useBackButton(goOut);

  return (
    <BrandScreen title={ui.servicesTitle} sending={saving} onBack={goOut}>
      <Loaded source={services}>
        {(own) =>
          form ? (
            <ServiceFields form={form} stores={own.stores} editor={editor} />
          ) : (
            <OwnServices own={own} editor={editor} />
          )
        }
      </Loaded>
    </BrandScreen>
  );
}

interface Props {
  own: ProfileServices;
  editor: ServicesEditor;
}

/**
 * `isRemoving` is one flag for the whole list, so while it is set no service can be removed,
 * though editing and adding stay open. Editing starts from fromService, which keeps the id, and
 * adding starts from NEW_SERVICE, which has none.
 */
function OwnServices({ own, editor: { openForm, remove, isRemoving } }: Props) {
  const { ui } = useExtras();

  return (
    <ExtrasCard>
      {own.services.length === 0 && <Typography color="mute">{ui.noServices}</Typography>}
      {own.services.map((service) => (
        <View key={service.id}>
          <ServiceCard service={service} isOwn />
          <View style={styles.buttons}>
            <BrandButton
              small
              variant="ghost"
              title={ui.edit}
              onPress={() => openForm(fromService(service))}
            />
            <BrandButton
              small
              variant="danger"
              title={ui.remove}
              disabled={isRemoving}
              onPress={() => remove(service.id)}
            />
          </View>
        </View>
      ))}
      <BrandButton variant="secondary" title={ui.addService} onPress={() => openForm(NEW_SERVICE)} />
      {own.canOpenStore && <TextButton underlined title={ui.openStore} onPress={openStoreForm} />}
    </ExtrasCard>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12, paddingBottom: 4 },
});
