/*
 * Gives components the extras texts in the app's current language.
 */
import { useLanguage } from '@/i18n/appLanguage';

import { packFor } from './packFor';

export const useExtras = () => packFor(useLanguage());
