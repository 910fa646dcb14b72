import { Icon, type IconName } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text } from '@/ui/primitives';
import { B, brand } from '@/ui/theme/brand';

import { Touchable } from './Touchable';

interface Props {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  loading?: boolean;
  color?: string;
  textColor?: string;
  icon?: IconName;
}

export function BigButton({
  label,
  onPress,
  disabled,
  loading,
  color = B.red,
  textColor = B.onRed,
  icon,
}: Props) {
  const isInactive = Boolean(disabled || loading);
  return (
    <Touchable
      accessibilityLabel={label}
      aria-busy={loading}
      disabled={isInactive}
      pressedOpacity={0.85}
      onPress={() => onPress()}
      style={[brand.button, styles.button, { backgroundColor: color }, isInactive && styles.inactive]}
    >
      {loading ? (
        <ActivityIndicator aria-hidden color={textColor} />
      ) : (
        <>
          {icon && <Icon name={icon} size={18} color={textColor} />}
          <Text
            adjustsFontSizeToFit
            minimumFontScale={0.7}
            numberOfLines={1}
            style={[brand.buttonText, styles.label, { color: textColor }]}
          >
            {label}
          </Text>
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'stretch', height: 56, gap: 8, paddingVertical: 0 },
  inactive: { opacity: 0.5 },
  label: { flexShrink: 1, fontSize: 19, lineHeight: 25 },
});
