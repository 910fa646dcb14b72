/*
 * Shows a failed ads call as an alert, with a fixed title and adsErrorText's message.
 */
import { getPack } from '@/i18n/usePack';
import { showAlert } from '@/platform/alert';

import { adsErrorText } from './adsErrorText';
import { adsStrings } from './adsStrings';

export const alertAdsError = (error: unknown) =>
  showAlert({ title: getPack(adsStrings).adsError, message: adsErrorText(error) });
