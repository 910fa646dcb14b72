/*
 * Two bare pages, each showing nothing but its own name as text.
 */
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

export const DocPage = () => (
  <BrandScreen>
    <Typography>DocPage</Typography>
  </BrandScreen>
);

export const LinkPage = () => (
  <BrandScreen>
    <Typography>LinkPage</Typography>
  </BrandScreen>
);
