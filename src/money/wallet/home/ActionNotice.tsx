import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';

interface Props {
  title: string;
  message: string;
  action: string;
  onPress: () => void;
  tone?: 'warning' | 'danger';
  busy?: boolean;
}

/** A warning that ends in the button which settles it. */
export function ActionNotice({ title, message, action, onPress, tone = 'warning', busy }: Props) {
  return (
    <Notice tone={tone} title={title} message={message}>
      <BrandButton small title={action} loading={busy} onPress={onPress} style={styles.button} />
    </Notice>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 8 } });
