import type { Id } from '@/lib/sameId';

export interface UserTarget {
  kind: 'user';
  id: Id;
  username?: string;
  blockedByMe?: boolean;
}

export interface GroupTarget {
  kind: 'group';
  /** The chat room's id. */
  id: Id;
  name?: string;
  avatar?: string;
  description?: string;
}

export type SafetyTarget = UserTarget | GroupTarget;

export const displayNameOf = (target: SafetyTarget) =>
  target.kind === 'user' ? `@${target.username ?? ''}` : (target.name ?? '');
