import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { RowLabel } from './RowLabel';

interface Props {
  title: string;
  subtitle?: string;
  /** An `Avatar`, a picture or an icon. */
  leading?: ReactNode;
  /** Small marks right after the title. */
  badges?: ReactNode;
  /** A text at the end: a time, an amount, the current choice. */
  value?: string;
  /** Drawn at the end, as part of the row's own target. */
  trailing?: ReactNode;
  /** A control at the end with a target of its own, such as a "Follow" button. */
  action?: ReactNode;
  chevron?: boolean;
  /** Shows a check, unless `trailing` or `action` tells. */
  selected?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  onLongPress?: () => void;
  titleLines?: number;
  subtitleLines?: number;
  titleStyle?: StyleProp<TextStyle>;
  /** Stands for the title alone. */
  accessibilityLabel?: string;
  /** Said after the label in place of the subtitle, where the label holds some of that. */
  spoken?: string;
  style?: StyleProp<ViewStyle>;
}

/** The one row of lists, settings and sheets. It has no side padding: its list gives the gutter. */
export function ListRow({
  title,
  subtitle,
  leading,
  badges,
  value,
  trailing,
  action,
  chevron,
  selected,
  disabled,
  onPress,
  onLongPress,
  titleLines = 2,
  subtitleLines = 2,
  titleStyle,
  accessibilityLabel,
  spoken = accessibilityLabel && subtitle,
  style,
}: Props) {
  const middle = (
    <>
      <View style={trailing ? [styles.wideTexts, value ? styles.besideValue : null] : styles.texts}>
        <View style={styles.titleLine}>
          <Text numberOfLines={titleLines} style={[styles.title, titleStyle]}>
            {title}
          </Text>
          {badges}
        </View>
        {subtitle ? (
          <Text numberOfLines={subtitleLines} style={brand.sub}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {value ? (
        <Text numberOfLines={2} style={styles.value}>
          {value}
        </Text>
      ) : null}
      {trailing}
    </>
  );

  const content = (
    <>
      {leading}
      {trailing ? <View style={styles.middle}>{middle}</View> : middle}
      {selected && !trailing && !action && <Icon name="check" size={20} color={P.redText} />}
      {chevron && <Icon name="chevron-right" size={20} color={P.mute} />}
    </>
  );

  const bodyStyle = [brand.row, styles.body, leading ? styles.withLeading : null];

  return (
    <RowLabel value={title}>
      <View style={[styles.frame, disabled && styles.disabled, style]}>
        {onPress || onLongPress ? (
          <Touchable
            accessibilityLabel={accessibilityLabel}
            spoken={spoken}
            disabled={disabled}
            selected={selected}
            onPress={() => onPress?.()}
            onLongPress={onLongPress}
            style={bodyStyle}
          >
            {content}
          </Touchable>
        ) : (
          <View aria-disabled={disabled} style={bodyStyle}>
            {content}
          </View>
        )}
        {action}
      </View>
    </RowLabel>
  );
}

const styles = StyleSheet.create({
  // What is wide at the end goes below the texts, in place of leaving them a letter a line.
  frame: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 10,
  },
  body: { flexGrow: 1, flexShrink: 1, flexBasis: 64, minHeight: 52 },
  withLeading: { flexBasis: 126 },
  disabled: { opacity: 0.45 },
  texts: { flex: 1 },
  middle: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 14,
  },
  wideTexts: { flexGrow: 1, flexShrink: 1, flexBasis: '50%' },
  // Leaves room for the widest value and a small mark.
  besideValue: { flexBasis: '33%' },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { flexShrink: 1, fontFamily: fonts.PoppinsMedium, fontSize: 15, lineHeight: 22 },
  value: { maxWidth: '45%', fontSize: 13, textAlign: 'end', color: P.mute },
});
