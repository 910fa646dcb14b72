/*
 * Picks one of the bundled pictures by hashing a seed, with nothing stored.
 */
import type { ImageRequireSource } from 'react-native';

import type { Id } from '@/lib/sameId';

const DEFAULT_AVATARS = [
  require('@/assets/avatars/avatar-1.png'),
  require('@/assets/avatars/avatar-2.png'),
  require('@/assets/avatars/avatar-3.png'),
  require('@/assets/avatars/avatar-4.png'),
  require('@/assets/avatars/avatar-5.png'),
] as ImageRequireSource[];

/**
 * `>>> 0` keeps the hash an unsigned 32-bit number, so the index cannot be negative. Seed 12, as
 * number or text, gives 49 * 31 + 50 = 1569, and 1569 % 5 = 4, the last picture. No seed gives
 * index 0. Adding or reordering pictures changes who gets which.
 */
export function defaultAvatarIndex(seed: Id | undefined): number {
  const units = String(seed ?? '').split('');
  return units.reduce((hash, unit) => (hash * 31 + unit.charCodeAt(0)) >>> 0, 0) % DEFAULT_AVATARS.length;
}

/** The same seed gives the same picture on every phone. */
export const defaultAvatarFor = (seed: Id | undefined) => DEFAULT_AVATARS[defaultAvatarIndex(seed)];
