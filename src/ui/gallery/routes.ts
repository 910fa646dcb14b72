import type { Routes } from '@/navigation/Routes';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    KitGallery: undefined;
  }
}

// The flag is spelled out here so that the bundler leaves the gallery out of a release.
export const routes: Routes =
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? { KitGallery: { load: async () => (await import('./KitGallery')).KitGallery } }
    : {};
