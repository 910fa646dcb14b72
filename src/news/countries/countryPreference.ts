import { quietStorage } from '@/core/storage/quietStorage';
import { getRegion } from '@/money/region/regionStore';
import { deviceInfo } from '@/platform/deviceInfo';

import { regionFromLocale } from './regionFromLocale';
import { toIso2 } from './toIso2';

const KEY = 'corvnews:country:v1';

export interface NewsCountry {
  country: string | null;
  /** The member picked it, on this phone. */
  chosen: boolean;
}

/** The country whose news to show: the one picked on this phone, else the member's own, else the phone's. */
export async function loadCorvNewsCountry(ofMember: string | undefined): Promise<NewsCountry> {
  const picked = toIso2(await quietStorage.getText(KEY));
  if (picked) return { country: picked, chosen: true };
  const country = toIso2(ofMember) ?? toIso2(getRegion().country) ?? regionFromLocale(deviceInfo.locale());
  return { country, chosen: false };
}

export const saveCorvNewsCountry = (code: string) => quietStorage.setText(KEY, code);
