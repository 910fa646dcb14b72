import type { ReactNode } from 'react';

import { type GradientColors, Gradient } from '@/ui/Gradient';

import { CORVIN_BLUE, CORVIN_BLUE_DEEP } from './corvinColors';

interface Props {
  height?: number;
  colors?: GradientColors;
  children?: ReactNode;
}

/** The band at the top of a profile or a page. */
export const CoverBanner = ({ height = 104, colors = [CORVIN_BLUE, CORVIN_BLUE_DEEP], children }: Props) => (
  <Gradient direction="diagonal" colors={colors} style={{ height }}>
    {children}
  </Gradient>
);
