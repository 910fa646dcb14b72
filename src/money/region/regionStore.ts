/*
 * Holds the region in force, which starts as the one that the phone's locale gives.
 */
import { createStore } from '@/lib/createStore';
import { deviceInfo } from '@/platform/deviceInfo';

import { fromCountry } from './RegionRecord';

/**
 * "it-IT" gives "IT"; a locale without a country, such as "en", gives null.
 */
export const deviceCountry = () => /[-_]([A-Z]{2})\b/.exec(deviceInfo.locale())?.[1] ?? null;

export const regionOfDevice = () => fromCountry(deviceCountry(), 'device');

export const regionStore = createStore(regionOfDevice());

export const getRegion = regionStore.get;
