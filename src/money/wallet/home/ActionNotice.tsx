import type { ReactNode } from 'react';

import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';

interface Props {
  /** Another way out, below the button. */
  children?: ReactNode;
  title: string;
  message: string;
  action: string;
  onPress: () => void;
  tone?: 'neutral' | 'warning' | 'danger';
  busy?: boolean;
}

/** A warning that ends in the button which settles it. */
export function ActionNotice({ title, message, action, onPress, tone = 'warning', busy, children }: Props) {
  return (
    <Notice tone={tone} title={title} message={message}>
      <BrandButton small title={action} loading={busy} onPress={onPress} style={styles.button} />
      {children}
    </Notice>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 8 } });
