import { onMemberBlocked } from '@/core/user/blockedMembers';
import { onAccountChange } from '@/lib/accountChange';

import { forgetExplore } from './exploreCache';

/**
 * The server picks these videos for one member, whose own and friends' may be among them. Nor do they name their authors,
 * so those of a blocked one cannot be told apart. They lie on the phone from earlier runs, so this listens from the start.
 */
export function forgetExploreInTime() {
  onAccountChange(() => forgetExplore());
  onMemberBlocked(() => forgetExplore());
}
