import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';

const stamp = createStore(Date.now());

export const mediaBust = stamp.get;

/** Makes pictures load again whose content changed under the same address, such as a new avatar. */
export const bumpMediaBust = () => stamp.set(Date.now());

export function withBust(address?: string | null, bust = mediaBust()): string {
  return address ? `${address}${address.includes('?') ? '&' : '?'}cb=${bust}` : '';
}

/** `withBust` for components, which draw again after a bump. */
export function useWithBust(address?: string | null): string {
  return withBust(address, useStore(stamp));
}
