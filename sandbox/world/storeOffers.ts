import { createMemberState } from '../kit/state.ts';
import { idOf } from './members.ts';

/** Whether a member takes offers by push from the stores that they follow. Everybody but ava does. */
export const storeOffers = createMemberState((memberId) => ({ optIn: memberId !== idOf('ava') }));
