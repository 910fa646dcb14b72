import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  icon: IconName;
  label: string;
  value?: string;
  /** Draws the value as a link. */
  onPress?: () => void;
}

/** One fact of a company's page. Without a value it takes no space. */
export function InfoRow({ icon, label, value, onPress }: Props) {
  if (!value) return null;
  const content = (
    <>
      <Icon name={icon} size={16} color={P.mute} />
      <Typography color="mute" style={styles.label}>
        {label}
      </Typography>
      <Typography numberOfLines={onPress ? 1 : 2} color={onPress && 'info'} style={styles.value}>
        {value}
      </Typography>
      {onPress && <Icon name="external-link" size={14} color={P.info} />}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Touchable
      role="link"
      accessibilityLabel={`${label}: ${value}`}
      onPress={() => onPress()}
      style={styles.row}
    >
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  label: { width: 112, flexShrink: 0 },
  value: { flex: 1, minWidth: 0 },
});
