/*
 * Draws a button that holds either a spinner or a title and subtitle among up to three pictures.
 * `paintOf` settles the colours, calling `solidFill` only when a gradient prop asks for it. The
 * fill goes under the caller's `style`, while the label colour travels on to `Content` and goes
 * over `titleStyle`.
 */
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';

import { Touchable } from '@/ui/buttons/Touchable';
import { PictureSlot, type Picture } from '@/ui/images/PictureSlot';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { solidFill } from './solidFill';

type Slot = 'left' | 'center' | 'right';
/**
 * Builds three props for each slot: `left` gives `leftView`, `leftViewStyle` and `leftIconStyle`.
 * A new slot name must also be drawn in `Content`.
 */
type SlotProps = { [Name in Slot as `${Name}View`]?: Picture } & {
  [Name in Slot as `${Name}ViewStyle`]?: StyleProp<ViewStyle>;
} & {
  [Name in Slot as `${Name}IconStyle`]?: StyleProp<ImageStyle>;
};

interface Props extends SlotProps {
  onPress?: () => void;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  numberOfLinesTitle?: number;
  subTitle?: string;
  subTitleStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  centerViewPosition?: 'left' | 'right';
  disabled?: boolean;
  isLoading?: boolean;
  loaderSize?: 'small' | 'large';
  loaderColor?: string;
  /** Each of these four asks for the solid fill; with the first, the button does not dim when pressed. */
  isLinearGradiant?: boolean;
  isLinearGradiant2?: boolean;
  isLinearGradiant3?: boolean;
  /**
   * Only the first colour is used, and an empty list does not ask for a fill.
   */
  colorsArray?: readonly string[];
}

function paintOf({
  isLinearGradiant,
  isLinearGradiant2,
  isLinearGradiant3,
  colorsArray = [],
  style,
  titleStyle,
}: Props) {
  // With no fill and no label colour, the button keeps the colours of its own styles.
  if (!isLinearGradiant && !isLinearGradiant2 && !isLinearGradiant3 && colorsArray.length === 0) return {};
  // The styles may be nested lists, so they are flattened to find the colours that win. A
  // background other than transparent cancels the fill. Otherwise a first colour of #34A853 counts
  // as green, since 168 is above 150, 52 + 40 and 83 + 20; one that is not green gives red.
  return solidFill({
    firstColor: colorsArray[0],
    background: StyleSheet.flatten(style)?.backgroundColor,
    label: StyleSheet.flatten(titleStyle)?.color,
  });
}

/** The plain rectangular button with picture slots. Prefer `BrandButton`. */
export function CustomButton(props: Props) {
  // The title doubles as the spoken name, so a button with only a picture needs its own
  // `accessibilityLabel`.
  const {
    onPress,
    title,
    accessibilityLabel = title,
    style,
    disabled,
    isLoading,
    loaderSize = 'large',
    loaderColor = P.white,
  } = props;
  const { fill, label } = paintOf(props);

  // Loading also disables the button, so it cannot be pressed again while busy.
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      aria-busy={isLoading}
      disabled={disabled || isLoading}
      pressedOpacity={props.isLinearGradiant ? 1 : undefined}
      onPress={() => onPress?.()}
      style={[styles.box, { backgroundColor: fill }, style]}
    >
      {isLoading ? (
        <ActivityIndicator aria-hidden size={loaderSize} color={loaderColor} />
      ) : (
        <Content {...props} labelColor={label} />
      )}
    </Touchable>
  );
}

function Content({
  title,
  subTitle,
  leftView,
  centerView,
  rightView,
  centerViewPosition = 'left',
  labelColor,
  ...props
}: Props & { labelColor?: string }) {
  // Both sides are drawn when either has a picture, so that the label stays centred.
  const hasSides = Boolean(leftView || rightView);
  const center = centerView && (
    <PictureSlot picture={centerView} style={styles.centerSlot} pictureStyle={props.centerIconStyle} />
  );

  // A picture in the centre limits the title to one line, unless `numberOfLinesTitle` is set, and
  // stops it from shrinking to fit. `labelColor` reaches only the title; the subtitle keeps its
  // own colour.
  return (
    <>
      {hasSides && (
        <PictureSlot picture={leftView} style={props.leftViewStyle} pictureStyle={props.leftIconStyle} />
      )}
      <View style={[styles.center, props.centerViewStyle]}>
        {centerViewPosition === 'left' && center}
        {title ? (
          <Text
            adjustsFontSizeToFit={!centerView}
            numberOfLines={props.numberOfLinesTitle ?? (centerView ? 1 : undefined)}
            style={[styles.label, props.titleStyle, labelColor ? { color: labelColor } : null]}
          >
            {title}
          </Text>
        ) : null}
        {subTitle ? <Text style={[styles.label, props.subTitleStyle]}>{subTitle}</Text> : null}
        {centerViewPosition === 'right' && center}
      </View>
      {hasSides && (
        <PictureSlot picture={rightView} style={props.rightViewStyle} pictureStyle={props.rightIconStyle} />
      )}
    </>
  );
}

/**
 * Without `as const` these values would widen to `string`, which the style types refuse.
 */
const centeredRow = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  box: { ...centeredRow, height: 50, borderRadius: 10 },
  center: { ...centeredRow, flex: 1 },
  centerSlot: { width: 'auto', height: 'auto' },
  label: {
    flexShrink: 1,
    marginHorizontal: 10,
    fontFamily: fonts.PoppinsMedium,
    fontSize: 18,
    textAlign: 'center',
  },
});
