import { readOneOf } from '@/lib/read';

/** Who sees a relation or a service on a profile. */
export type Visibility = 'public' | 'followers' | 'only_me';

export const readVisibility = (value: unknown): Visibility =>
  readOneOf(value, ['public', 'followers', 'only_me']) ?? 'followers';
