/*
 * Registers both review screens, importing each one's module only when its load is called, and
 * merges their parameters into the shared RouteParams type.
 */
import type { ProductReview } from '@/market/product/ProductReview';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Reviews: undefined;
    AllReviewPage: { reviews?: ProductReview[] };
  }
}

export const routes: Routes = {
  [screens.reviews]: { load: async () => (await import('./Reviews')).Reviews },
  [screens.AllReviewPage]: { load: async () => (await import('./AllReviewPage')).AllReviewPage },
};
