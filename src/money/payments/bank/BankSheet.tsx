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

/** The sheet of a payment's details, which bring their own heading. */
export function BankSheet(props: Props) {
  return <Sheet {...props} contentStyle={styles.content} />;
}

const styles = StyleSheet.create({ content: { paddingTop: 8 } });
