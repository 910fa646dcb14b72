/*
 * Reports an app install to the main API with its platform, locale and time zone.
 */
import { mainApi } from '@/core/http/apiClient';

export const Public = {
  installAttribution: (install: { platform: string; osVersion: string; locale: string; timezone: string }) =>
    mainApi.post('public/install-attribution', install),
};
