import { PixelRatio } from 'react-native';

import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

const LABEL_WIDTH = 112;
// Larger letters need a wider column, up to what leaves the value its room.
const MAX_GROWTH = 1.2;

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
  const width = LABEL_WIDTH * Math.min(PixelRatio.getFontScale(), MAX_GROWTH);
  const content = (
    <>
      <Icon name={icon} size={16} color={P.mute} />
      <Typography color="mute" style={{ width }}>
        {label}
      </Typography>
      <View style={styles.value}>
        <Typography numberOfLines={2} color={onPress && 'info'} style={styles.text}>
          {value}
        </Typography>
        {onPress && <Icon name="external-link" size={14} color={P.info} />}
      </View>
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
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 10,
    minHeight: 44,
    paddingVertical: 4,
  },
  // Where the label leaves less, it goes below.
  value: { flexDirection: 'row', alignItems: 'center', gap: 10, flexGrow: 1, flexShrink: 1, flexBasis: 96 },
  text: { flex: 1, minWidth: 0 },
});
