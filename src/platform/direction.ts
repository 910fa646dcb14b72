import { I18nManager } from 'react-native';

export interface Direction {
  /** The direction of the running layout, fixed when the app starts. */
  readonly isRTL: boolean;
  /** Sets the direction of the next start. */
  request: (rtl: boolean) => void;
}

export const direction: Direction = {
  get isRTL() {
    return I18nManager.isRTL;
  },
  request(rtl) {
    I18nManager.allowRTL(rtl);
    I18nManager.forceRTL(rtl);
    I18nManager.swapLeftAndRightInRTL(true);
  },
};

/** For the root view and the root of each modal. Android lays those out by itself. */
export const directionProps: { dir?: 'ltr' | 'rtl' } = {};

/** For sliders. Android mirrors those by itself. */
export const sliderProps: { inverted?: boolean } = {};

/** The style that lays a view out one way, whatever the language. */
export const fixedDirection = (way: 'ltr' | 'rtl') => ({ direction: way });
