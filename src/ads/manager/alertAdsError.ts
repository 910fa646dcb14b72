import { readFailure } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { showAlert } from '@/platform/alert';

import { adsStrings } from './adsStrings';

/** Tells the member what the service said. */
export const alertAdsError = (error: unknown) =>
  showAlert({ title: getPack(adsStrings).adsError, message: readFailure(error).message });
