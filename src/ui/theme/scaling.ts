import { Dimensions, StatusBar, useWindowDimensions } from 'react-native';

const BASE_WIDTH = 375;
const BASE_HEIGHT = 812;

/** The window at start-up. What must fit it also after a rotation, or on a foldable's other display, takes `useWidthShare`. */
export const { width: WIDTH_SCREEN, height: HEIGHT_SCREEN } = Dimensions.get('window');

/** @public Screens use the safe-area insets instead. */
export const heightStatusBar = StatusBar.currentHeight ?? 0;

const widthRatio = Math.min(WIDTH_SCREEN, HEIGHT_SCREEN) / BASE_WIDTH;
const heightRatio = Math.max(WIDTH_SCREEN, HEIGHT_SCREEN) / BASE_HEIGHT;

export const horizontalScale = (size: number) => size * widthRatio;
export const verticalScale = (size: number) => size * heightRatio;
export const moderateScale = (size: number, factor = 0.5) => size + (horizontalScale(size) - size) * factor;
export const fontSizeTxt = (size: number) => Math.ceil(size * Math.min(widthRatio, heightRatio));

/** That percentage of the window's width as it is now, in points. */
export const useWidthShare = (percent: number) => (useWindowDimensions().width * percent) / 100;

/** That percentage of the window's width at start-up, in points. */
export const wp = (percent: number) => (WIDTH_SCREEN * percent) / 100;
/** That percentage of the window's height at start-up, in points. */
export const hp = (percent: number) => (HEIGHT_SCREEN * percent) / 100;
