import type { Translation } from '@/i18n/definePack';
import type { shell as english } from '@/i18n/tables/en/shell';

export const shell: Translation<typeof english> = {};
