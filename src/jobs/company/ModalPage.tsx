import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Modal, StyleSheet, Text, View } from '@/ui/primitives';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

interface Props {
  title: string;
  /** A `BrandHeaderAction`. */
  right?: ReactNode;
  /** Waits for an answer to what was sent: until then the page stays. */
  busy: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** A form over the whole screen, which belongs to the page that it covers. */
export function ModalPage({ title, right, busy, onClose, children }: Props) {
  const { close } = useStrings();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Modal visible animationType="slide" aria-label={title} onRequestClose={busy ? undefined : onClose}>
      <View style={[styles.page, { paddingTop: top }]}>
        <View style={styles.head}>
          <IconButton icon="x" label={close} disabled={busy} onPress={onClose} />
          <Text role="heading" numberOfLines={1} style={[brand.headerTitle, styles.title]}>
            {title}
          </Text>
          {right}
        </View>
        <FormScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 40 }]}>
          {children}
        </FormScrollView>
      </View>
    </Modal>
  );
}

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
  title: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 16 },
});
