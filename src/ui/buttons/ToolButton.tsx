import { Icon, type IconSource, toGlyph } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { Touchable, type TouchableProps } from './Touchable';

interface Props extends Omit<TouchableProps, 'children'> {
  icon: IconSource;
  label: string;
  /** Leaves the label to screen readers, where there is no room for it. */
  isBare?: boolean;
}

/** An icon over a short label, for cameras and canvases. The active one is in the brand's red. */
export function ToolButton({ icon, label, isBare, style, ...props }: Props) {
  return (
    <Touchable accessibilityLabel={label} {...props} style={[styles.tool, style]}>
      <View style={[styles.disc, props.selected && styles.active]}>
        <Icon {...toGlyph(icon)} size={20} color={props.selected ? P.onRed : P.white} />
      </View>
      {!isBare && (
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tool: { minWidth: 46, alignItems: 'center', gap: 3 },
  disc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(48,48,48,0.8)',
  },
  active: { backgroundColor: P.red },
  label: { fontFamily: fonts.PoppinsMedium, fontSize: 11, color: P.white },
});
