import type { sandboxHooks } from '@/app/sandbox/sandboxHooks';

/** The sandbox build's additions to start-up. Metro leaves them out of a release only under this literal test. */
export const devHooks: typeof sandboxHooks | undefined =
  process.env.EXPO_PUBLIC_SANDBOX === '1' ? require('@/app/sandbox/sandboxHooks').sandboxHooks : undefined;
