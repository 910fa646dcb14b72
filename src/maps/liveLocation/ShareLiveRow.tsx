import { usePack } from '@/i18n/usePack';
import { Icon } from '@/ui/icons/Icon';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

import { liveStrings } from './liveStrings';

/** Opens the choice of how long to share, also for a member who already shares here. */
export function ShareLiveRow({ onPress, sharing }: { onPress: () => void; sharing: boolean }) {
  const strings = usePack(liveStrings);
  return (
    <ListRow
      title={strings.llvShareLive}
      subtitle={sharing ? strings.llvYouAreSharing : strings.llvShareLiveHint}
      leading={<Icon name="radio" color={P.success} />}
      onPress={onPress}
    />
  );
}
