import type { Translation } from '@/i18n/definePack';
import type { profile as english } from '@/i18n/tables/en/profile';

export const profile: Translation<typeof english> = {};
