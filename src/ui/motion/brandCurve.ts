import { Easing } from 'react-native-reanimated';

import { t } from '@/ui/theme/t';

export const brandCurve = Easing.bezier(...t.brandMotion.bezier);
