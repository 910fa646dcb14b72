import { definePack } from '@/i18n/definePack';

/** @provisional Only the section's name so far. */
export const familyStrings = definePack({ en: { title: 'Family' }, it: { title: 'Famiglia' } });
