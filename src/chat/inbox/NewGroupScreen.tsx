/*
 * Shows the group form as a screen of its own. When the form is done, the new room replaces this
 * screen, so going back from the room does not lead to the form again.
 */
import { noop } from 'es-toolkit';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { goBack, replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { brand } from '@/ui/theme/brand';

import { GroupForm } from './sheets/GroupForm';

/** Starts a group from elsewhere than the inbox, which has a sheet for it. */
export function NewGroupScreen() {
  const { top, bottom } = useSafeAreaInsets();
  // The bottom inset counts twice with opposite signs: 34 gives a padding of 34 and a keyboard
  // offset of -34.
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={-bottom}
      style={[brand.screen, { paddingTop: top + 4, paddingBottom: bottom }]}
    >
      <GroupForm
        onBack={goBack}
        onCreated={noop}
        onDone={({ id }) => replace(screens.GroupChatMessage, { idRoom: id })}
      />
    </KeyboardAvoidingView>
  );
}
