import type { User } from '@/core/user/User';

/** The name on the member's card and statements. */
export const holderOf = (user: User | null) => user?.name || user?.fullName || user?.username || 'Corvanta';
