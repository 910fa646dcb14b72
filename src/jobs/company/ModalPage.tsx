/*
 * Puts a titled form in a modal that fills the screen and is visible for as long as it is mounted,
 * so the parent opens and closes it by rendering it or not. The header stays in place above the
 * scrolling content. The same `sending` goes to the form and to the way out.
 */
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Modal, StyleSheet, View } from '@/ui/primitives';
import { Form, type FormSending } from '@/ui/screen/Form';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { HeaderTitle } from '@/ui/screen/HeaderTitle';
import { leaveForm } from '@/ui/screen/leaveForm';
import { P } from '@/ui/theme/P';

interface Props {
  title: string;
  /** A `BrandHeaderAction`. */
  right?: ReactNode;
  /** As a `BrandScreen` takes it. */
  sending: FormSending;
  /**
   * Called through `leaveForm`, not directly by the close button.
   */
  onClose: () => void;
  children: ReactNode;
}

/** A form over the whole screen, which belongs to the page that it covers. */
export function ModalPage({ title, right, sending, onClose, children }: Props) {
  const { close } = useStrings();
  // The modal covers the whole screen, so it must keep clear of the system bars itself. The top
  // inset pads the page; the bottom one pads the scrolled content plus 40, so an inset of 34 gives
  // 74.
  const { top, bottom } = useSafeAreaInsets();
  // The close button and the system's request to close, such as Android's back button, share this
  // path, so neither skips what `leaveForm` does with the sending.
  const leave = () => leaveForm(sending, onClose);
  return (
    <Modal visible animationType="slide" aria-label={title} onRequestClose={leave}>
      <Form sending={sending} title={title}>
        <View style={[styles.page, { paddingTop: top }]}>
          <View style={styles.head}>
            <IconButton icon="x" label={close} staysOpen onPress={leave} />
            <HeaderTitle title={title} hasActions={Boolean(right)} />
            {right}
          </View>
          <FormScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 40 }]}>
            {children}
          </FormScrollView>
        </View>
      </Form>
    </Modal>
  );
}

/**
 * `flexGrow` lets short content fill the height that is left, while longer content scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: P.bg },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingStart: 6,
    paddingEnd: 16,
    minHeight: 60,
  },
  content: { flexGrow: 1, paddingHorizontal: 16 },
});
