/*
 * Shows the buttons side by side in their variants and states, followed by logos, tags and a card
 * with text styles. The page keeps no state and its texts are fixed samples, so what it draws
 * depends only on the components themselves. Presses go to `report` with a name for each button.
 */
import { BigButton } from '@/ui/buttons/BigButton';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandButtonRow } from '@/ui/buttons/BrandButtonRow';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/Card';
import { RightArrow } from '@/ui/icons/RightArrow';
import { AppLogo } from '@/ui/marks/AppLogo';
import { BtcLogo } from '@/ui/marks/BtcLogo';
import { CvqLogo } from '@/ui/marks/CvqLogo';
import { Tag } from '@/ui/marks/Tag';
import { UsdcLogo } from '@/ui/marks/UsdcLogo';
import { CustomButton } from '@/ui/older/CustomButton';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { Typography } from '@/ui/text/Typography';

import { Line } from './Line';
import { report } from './report';

/**
 * `report('pay')` runs while the page is drawn, and what it returns becomes the handler, so a new
 * sample needs the call with its own name and not the bare function.
 */
export function ButtonsPage() {
  // The Line used here is the gallery's own, which takes children, and not the bill line of the
  // checkout with the same name. The Busy and Off samples have no handler, since a loading or
  // disabled BrandButton is disabled for presses anyway.
  return (
    <>
      <BrandButton title="Pay now" icon="credit-card" onPress={report('pay')} />
      <BrandButton title="Add to cart" variant="secondary" onPress={report('add')} />
      <BrandButton title="Not now" variant="ghost" onPress={report('not now')} />
      <Line>
        <BrandButton small title="Follow" onPress={report('follow')} />
        <BrandButton small title="Remove" variant="danger" onPress={report('remove')} />
        <BrandButton small title="Busy" loading />
        <BrandButton small title="Off" disabled />
      </Line>
      <BrandButtonRow
        outlineLabel="Log in"
        primaryLabel="Join"
        onOutlinePress={report('log in')}
        onPrimaryPress={report('join')}
      />
      <BigButton title="Check out" icon="arrow-right" onPress={report('check out')} />
      <CustomButton isLinearGradiant title="Plain button" onPress={report('plain')} />
      <Line>
        <IconButton icon="bell" label="Bell" badge={12} onPress={report('bell')} />
        <IconButton icon="share-2" label="Share" variant="soft" onPress={report('share')} />
        <IconButton icon="send" label="Send" variant="primary" onPress={report('send')} />
        <TextButton title="View all" onPress={report('view all')} />
        <BrandHeaderAction title="Save" onPress={report('save')} />
      </Line>
      <Line>
        <AppLogo size={56} />
        <CvqLogo />
        <UsdcLogo />
        <BtcLogo />
        <RightArrow size={24} />
        <Tag label="Paid" tone="success" />
        <Tag label="Late" tone="danger" />
      </Line>
      <Card bold>
        <Typography variant="eyebrow">Balance</Typography>
        <Typography variant="display">1,240.50</Typography>
        <Typography variant="caption">Updated a minute ago</Typography>
      </Card>
    </>
  );
}
