import type { Proximity } from '@/platform/proximity';

/** Browsers offer no proximity sensor. */
export const proximity: Proximity = { watch: () => () => {} };
