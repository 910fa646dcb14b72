/*
 * Draws a gate as a card with a tag, a heading, an explanation and one button. It keeps no state:
 * the caller supplies the texts and what the press does.
 */
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  tag: string;
  title: string;
  body: string;
  action: string;
  onPress: () => void;
  /**
   * Tightens the padding from 24 to 16 and the gap from 10 to 6; when left out, the roomy style
   * applies.
   */
  compact?: boolean;
}

export function GateCard({ tag, title, body, action, onPress, compact }: Props) {
  return (
    <Card bold style={compact ? styles.compact : styles.roomy}>
      <Typography variant="eyebrow" color="redText">
        {tag}
      </Typography>
      <Typography role="heading" variant="display">
        {title}
      </Typography>
      <Typography color="mute">{body}</Typography>
      <BrandPrimaryButton title={action} onPress={onPress} style={styles.action} />
    </Card>
  );
}

const styles = StyleSheet.create({
  roomy: { gap: 10, padding: 24 },
  compact: { gap: 6, padding: 16 },
  action: { marginTop: 10, marginBottom: 0 },
});
