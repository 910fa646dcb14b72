import type { V3ShopOperations } from '@/rewards/client/getShopOperationsToday';

import { refuse } from '../../kit/refuse.ts';
import { rewards } from '../../kit/routes.ts';
import { ownStoresOf } from '../../world/market/storeTeams.ts';

/** Only who has a store works in one. */
rewards.get('me/shop/operations', ({ me }): { data: V3ShopOperations } => {
  if (ownStoresOf(me.id).length === 0) refuse(404, 'NO_SHOP');
  return { data: { actionsToday: 3, actionsRequired: 5, workedDay: false, streakDays: 4 } };
});
