import { type PersonRef, readPerson } from '@/family/extras/PersonRef';
import { readVisibility, type Visibility } from '@/family/extras/Visibility';
import {
  readId,
  readIfRecord,
  readList,
  readNumber,
  readOneOf,
  readText,
  type UnknownRecord,
} from '@/lib/read';

export const AREA_TYPES = ['city', 'radius', 'online'] as const;
export const PRICE_UNITS = ['hour', 'job', 'day'] as const;

export type AreaType = (typeof AREA_TYPES)[number];
export type PriceUnit = (typeof PRICE_UNITS)[number];

/** A store or a company, as far as a service names it. */
export interface Named {
  id: string;
  name: string;
}

export interface OfferedService {
  id: string;
  category: string;
  /** The member's own name for a service of the category "other". */
  customLabel?: string;
  description?: string;
  areaType: AreaType;
  city?: string;
  radiusKm?: number;
  contactChat: boolean;
  phone?: string;
  email?: string;
  priceFrom?: number;
  priceUnit?: PriceUnit;
  priceCurrency?: string;
  /** A profession whose holders need a licence. */
  regulated: boolean;
  visibility: Visibility;
  store?: Named;
  /** Who offers it, in a search. */
  user?: PersonRef;
}

export interface ProfileServices {
  services: OfferedService[];
  company?: Named;
  /** The member's own stores, any of which a service can be linked to. */
  stores: Named[];
  canOpenStore: boolean;
}

const readNamed = (value: unknown) =>
  readIfRecord(value, ({ name, ...sent }): Named | undefined => {
    const id = readId(sent.id);
    return id ? { id, name: readText(name) ?? '' } : undefined;
  });

export const readService = (value: unknown) =>
  readIfRecord(value, (sent): OfferedService | undefined => {
    const id = readId(sent.id);
    // A search tells only the store's id.
    const store = readNamed(sent.store) ?? readNamed({ id: sent.storeId });
    return id
      ? {
          id,
          category: readText(sent.category) ?? '',
          customLabel: readText(sent.customLabel),
          description: readText(sent.description),
          areaType: readOneOf(sent.areaType, AREA_TYPES) ?? 'city',
          city: readText(sent.city),
          radiusKm: readNumber(sent.radiusKm),
          contactChat: sent.contactChat === true,
          phone: readText(sent.phone),
          email: readText(sent.email),
          priceFrom: readNumber(sent.priceFrom),
          priceUnit: readOneOf(sent.priceUnit, PRICE_UNITS),
          priceCurrency: readText(sent.priceCurrency),
          regulated: sent.regulated === true,
          visibility: readVisibility(sent.visibility),
          store,
          user: readPerson(sent.user),
        }
      : undefined;
  });

export const readProfileServices = ({
  services,
  company,
  stores,
  canOpenStore,
}: UnknownRecord): ProfileServices => ({
  services: readList(services, readService),
  company: readNamed(company),
  stores: readList(stores, readNamed),
  canOpenStore: canOpenStore === true,
});
