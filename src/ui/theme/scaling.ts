import { Dimensions, StatusBar, useWindowDimensions } from 'react-native';

const BASE_WIDTH = 375;
const BASE_HEIGHT = 812;
/** Sizes stay as they were at start-up, and a foldable may have started on its large display. */
const MAX_RATIO = 1.2;

/** The window at start-up. What must fit it also after a rotation, or on a foldable's other display, takes `useWidthShare`. */
export const { width: WIDTH_SCREEN, height: HEIGHT_SCREEN } = Dimensions.get('window');

/** @public Screens use the safe-area insets instead. */
export const heightStatusBar = StatusBar.currentHeight ?? 0;

const widthRatio = Math.min(MAX_RATIO, Math.min(WIDTH_SCREEN, HEIGHT_SCREEN) / BASE_WIDTH);
const heightRatio = Math.min(MAX_RATIO, Math.max(WIDTH_SCREEN, HEIGHT_SCREEN) / BASE_HEIGHT);

export const horizontalScale = (size: number) => size * widthRatio;
export const verticalScale = (size: number) => size * heightRatio;
export const moderateScale = (size: number, factor = 0.5) => size + (horizontalScale(size) - size) * factor;
export const fontSizeTxt = (size: number) => Math.ceil(size * Math.min(widthRatio, heightRatio));

/** That percentage of the window's width as it is now, in points. */
export const useWidthShare = (percent: number) => (useWindowDimensions().width * percent) / 100;

/** That percentage of a phone's width, in points. */
export const wp = (percent: number) => horizontalScale((BASE_WIDTH * percent) / 100);
/** That percentage of a phone's height, in points. */
export const hp = (percent: number) => verticalScale((BASE_HEIGHT * percent) / 100);
