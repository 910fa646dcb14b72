import { createMemberState } from '../kit/state.ts';
import { ago } from '../kit/time.ts';
import { idOf } from './members.ts';

/** The member's shares of the maker. The wallet and the bank both show them. */
export const cvrqHolding = createMemberState((memberId) =>
  memberId === idOf('ava')
    ? {
        hasAllocation: true as const,
        provisionalShares: 400,
        distributedShares: 1100,
        pricePerShareUsd: 0.82,
        usdValue: 1230,
        updatedAt: ago({ days: 4 }),
      }
    : { hasAllocation: false as const },
);
