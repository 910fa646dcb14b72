import { Easing } from 'react-native-reanimated';

import { t } from '@/ui/theme/t';

export const brandCurve = Easing.bezier(...t.brandMotion.bezier);
/** The same for what needs a plain function. */
export const brandCurveFn = Easing.bezierFn(...t.brandMotion.bezier);
