import { useState } from 'react';

import { sandboxOrigin } from '@/env';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { Divider } from '@/ui/Divider';
import { FigureTile } from '@/ui/FigureTile';
import { Avatar } from '@/ui/images/Avatar';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { BrandSwitch } from '@/ui/inputs/BrandSwitch';
import { MemberBadges } from '@/ui/marks/MemberBadges';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';

import { Line } from './Line';
import { report } from './report';

const picture = (path: string) => `${sandboxOrigin}/files/seed/${path}`;
const BADGED = { verified: true, corvantaTeam: true, isAiPersona: true };

export function RowsPage() {
  const [isPrivate, setPrivate] = useState(true);
  return (
    <>
      <Line>
        <UserAvatar size={56} image={picture('avatars/amara.jpg')} />
        <UserAvatar size={56} image={picture('drawing.svg')} />
        <UserAvatar size={56} image="data:image/png;base64,broken" />
        <UserAvatar size={56} />
        <Avatar size={56} standIn="group" />
      </Line>
      <ListRow
        title="Amara"
        subtitle="Ceramics and slow mornings"
        leading={<Avatar uri={picture('avatars/amara.jpg')} />}
        badges={<MemberBadges member={BADGED} />}
        action={<BrandButton small title="Follow" onPress={report('follow')} />}
        onPress={report('member')}
      />
      <BrandSection title="Account">
        <BrandRow icon="user" label="Edit profile" onPress={report('profile')} />
        <BrandRow icon="globe" label="Language" value="English" onPress={report('language')} />
        <BrandRow
          icon="eye-off"
          label="Private account"
          sub="Only followers see your posts"
          right={<BrandSwitch value={isPrivate} onValueChange={setPrivate} />}
        />
        <BrandRow icon="award" label="Seller tools" locked onPress={report('locked')} />
        <BrandRow icon="bell" label="Notifications" onPress={report('notifications')} />
        <BrandRow icon="log-out" label="Log out" danger onPress={report('log out')} />
      </BrandSection>
      <Divider />
      <Line>
        <FigureTile value={24} label="Orders" />
        <FigureTile value="$1,756.36" label="Revenue" />
        <FigureTile value={3} label="New" highlight />
      </Line>
      <Card>
        <Typography variant="heading">A quiet card</Typography>
        <Typography color="mute">It holds most of what a screen groups together.</Typography>
      </Card>
    </>
  );
}
