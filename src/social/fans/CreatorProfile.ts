import { isRecord, readNumber, readNumbers, readOneOf, readText } from '@/lib/read';

import { readFansSettings, type FansSettings } from './FansSettings';

const STATUSES = ['pending', 'active', 'suspended', 'rejected'] as const;

export interface CreatorOffer {
  /** For one month. */
  priceEur: number;
  /** In percent, by the plan's months. 0 hides the plan. */
  discount3: number;
  discount6: number;
  discount12: number;
  welcomeMessage: string;
}

export interface CreatorApplication {
  legalName: string;
  /** "YYYY-MM-DD". */
  birthDate: string;
  country: string;
  /** An identity document as a data URL. Never log or store it. */
  documentBase64: string;
}

/** The signed-in member's own creator record. */
export interface CreatorProfile extends Omit<CreatorOffer, 'priceEur'> {
  /** Missing until the member applies. */
  status?: (typeof STATUSES)[number];
  reviewNote?: string;
  legalName?: string;
  country?: string;
  priceEur?: number;
  settings: FansSettings;
}

export function readCreatorProfile(value: unknown): CreatorProfile | null {
  if (!isRecord(value)) return null;
  return {
    ...readNumbers(value, ['discount3', 'discount6', 'discount12']),
    status: readOneOf(value.status, STATUSES),
    reviewNote: readText(value.reviewNote),
    legalName: readText(value.legalName),
    country: readText(value.country),
    priceEur: readNumber(value.priceEur),
    welcomeMessage: readText(value.welcomeMessage) ?? '',
    settings: readFansSettings(value.settings),
  };
}
