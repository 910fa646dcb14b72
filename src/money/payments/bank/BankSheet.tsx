import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';

import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';

interface Props {
  visible: boolean;
  /** Names it for screen readers. */
  label?: string;
  onClose: () => void;
  children?: ReactNode;
}

/**
 * The sheet of a payment's details, which bring their own heading. Details that are ready late wait until the member
 * comes back to the screen that asked for them.
 */
export function BankSheet({ visible, ...props }: Props) {
  const isFocused = useIsFocused();
  return <Sheet {...props} visible={visible && isFocused} contentStyle={styles.content} />;
}

const styles = StyleSheet.create({ content: { paddingTop: 8 } });
