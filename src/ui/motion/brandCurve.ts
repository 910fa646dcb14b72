import { Easing } from 'react-native-reanimated';

import { BRAND_BEZIER } from './BRAND_BEZIER';

export const brandCurve = Easing.bezier(...BRAND_BEZIER);
/** The same for what needs a plain function. */
export const brandCurveFn = Easing.bezierFn(...BRAND_BEZIER);
