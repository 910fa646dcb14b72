/*
 * Answers a store owner with fixed figures for the day's shop work and refuses a member without a
 * store.
 */
import type { V3ShopOperations } from '@/rewards/client/getShopOperationsToday';

import { refuse } from '../../kit/refuse.ts';
import { rewards } from '../../kit/routes.ts';
import { ownStoresOf } from '../../world/market/storeTeams.ts';
import { isSeeded } from '../../world/people.ts';

/** Only who has a store works in one. */
rewards.get('me/shop/operations', ({ me }): { data: V3ShopOperations } => {
  if (ownStoresOf(me.id).length === 0) refuse(404, 'NO_SHOP');
  // Seeded members show work under way, 3 of 5 actions, and others start at zero; both are below
  // 5, in line with workedDay being false.
  const [actionsToday, streakDays] = isSeeded(me.id) ? [3, 4] : [0, 0];
  return { data: { actionsToday, actionsRequired: 5, workedDay: false, streakDays } };
});
