import { mapValues } from 'es-toolkit';

import { readRecord } from '@/lib/read';

import { DEFAULT_FEATURES, type Features } from './features';
import { readShortText } from './readShortText';
import type { Habillage } from './season/Habillage';
import { normalizeHabillage } from './season/normalizeHabillage';

const TEXT_KEYS = [
  'fundButtonLabel',
  'fundPageTitle',
  'zwipostAuthorizeUrl',
  'zwipostClientId',
  'zwipostRedirectUri',
  'zwipostScope',
] as const;
const MAX_TEXT_LENGTH = 40;

export type TextKey = (typeof TEXT_KEYS)[number];

export interface AppConfig {
  configVersion: number;
  features: Features;
  texts: Partial<Record<TextKey, string>>;
  habillage?: Habillage;
}

/** A value counts by its truth, so the text "false" switches a feature on. */
function readFeatures(value: unknown): Features {
  const sent = readRecord(value);
  const features = mapValues(DEFAULT_FEATURES, (fallback, key) => Boolean(sent[key] ?? fallback));
  // Courier delivery began as a side of food ordering, and follows it unless it is named.
  return sent.zibboDrive == null ? { ...features, zibboDrive: features.corvEat } : features;
}

function readTexts(value: unknown): AppConfig['texts'] {
  const sent = readRecord(value);
  const texts = TEXT_KEYS.map((key) => [key, readShortText(sent[key], MAX_TEXT_LENGTH)] as const);
  return Object.fromEntries(texts.filter(([, text]) => text));
}

/** Reads the server's answer or the stored copy. An invalid member is dropped on its own. */
export function readAppConfig(value: unknown): AppConfig | undefined {
  const { configVersion, features, texts, habillage } = readRecord(value);
  if (typeof configVersion !== 'number' || typeof features !== 'object' || !features) return undefined;
  return {
    configVersion,
    features: readFeatures(features),
    texts: readTexts(texts),
    habillage: normalizeHabillage(habillage),
  };
}
