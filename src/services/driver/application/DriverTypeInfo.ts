/*
 * Turns a market's untyped answer about its driver types into checked rules, with built-in
 * defaults where the market is silent. readDriverTypes reads the whole answer and has readTypeInfo
 * read the listed types, which starts from defaultTypeInfo and overrides it field by field.
 * docsToShow and missingDocs both go through rulesFor, so they also work with no rules or with the
 * rules of another type. No state is kept between calls.
 */
import { difference, uniqBy } from 'es-toolkit';

import { isRecord, readIfRecord, readNumber, readRecord, readText, readTexts } from '@/lib/read';
import { readListed } from '@/services/kit/createServiceApi';
import { readPhone } from '@/services/rides/Ride';
import { parseRideType, type RideType } from '@/services/rides/rideTypes';

import { docList, type DocKind, DOCS_FOR_TYPE } from './documents';

/** What a market asks of the drivers of one type. */
export interface DriverTypeInfo {
  type: RideType;
  /** The market's name for it. */
  label: string;
  requiredDocs: readonly DocKind[];
  optionalDocs: readonly DocKind[];
  minVehicleYear?: number;
  criminalRecordMaxAgeMonths?: number;
  localPermit?: { label: string; issuerHint?: string };
}

export interface DriverTypes {
  market?: { name: string; enabled: boolean; testMode: boolean; emergencyNumber?: string };
  types: DriverTypeInfo[];
}

/** Types open to an application where the market names none. */
export const LICENSED_TYPES: readonly RideType[] = ['TAXI', 'NCC'];

export const DEFAULT_RECORD_AGE_MONTHS = 6;
const OLDEST_PRIVATE_VEHICLE = 2012;

export function positiveWhole(value: unknown): number | undefined {
  const number = readNumber(value);
  return number !== undefined && Number.isInteger(number) && number > 0 ? number : undefined;
}

export function defaultTypeInfo(type: RideType): DriverTypeInfo {
  // Only LOCAL_PERMIT is optional by default, and of the three types only PRIVATE lists it, so
  // TAXI and NCC start with no optional documents.
  const kinds: readonly DocKind[] = DOCS_FOR_TYPE[type];
  const rules = {
    type,
    label: '',
    requiredDocs: kinds.filter((kind) => kind !== 'LOCAL_PERMIT'),
    optionalDocs: kinds.filter((kind) => kind === 'LOCAL_PERMIT'),
  };
  if (type !== 'PRIVATE') return rules;
  return {
    ...rules,
    minVehicleYear: OLDEST_PRIVATE_VEHICLE,
    criminalRecordMaxAgeMonths: DEFAULT_RECORD_AGE_MONTHS,
  };
}

/** A limit that the market sends as null is lifted; one that it leaves out stands. */
export function readTypeInfo(value: unknown): DriverTypeInfo | undefined {
  const raw = readRecord(value);
  const type = parseRideType(raw.type);
  if (!type) return undefined;
  const rules = defaultTypeInfo(type);
  // An array from the market replaces the default list outright, even when it is empty; anything
  // else leaves the default.
  const requiredDocs = Array.isArray(raw.requiredDocs) ? docList(raw.requiredDocs) : rules.requiredDocs;
  // A kind in both lists counts as required: the difference below takes it out of the optional
  // ones.
  const optionalDocs = Array.isArray(raw.optionalDocs) ? docList(raw.optionalDocs) : rules.optionalDocs;
  // Presence of the key decides, not its value. For PRIVATE, a missing minVehicleYear gives 2012,
  // while 0 or 2012.5 is no positive whole number and gives undefined.
  const limit = (name: 'minVehicleYear' | 'criminalRecordMaxAgeMonths') =>
    name in raw ? positiveWhole(raw[name]) : rules[name];

  return {
    type,
    ...readTexts(raw, ['label']),
    requiredDocs,
    optionalDocs: difference(optionalDocs, requiredDocs),
    minVehicleYear: limit('minVehicleYear'),
    criminalRecordMaxAgeMonths: limit('criminalRecordMaxAgeMonths'),
    localPermit: readIfRecord(raw.localPermit, (permit) => {
      // A permit without a label, or with a blank one, is dropped whole, hint included.
      const label = readText(permit.label)?.trim();
      return label ? { label, issuerHint: readText(permit.issuerHint)?.trim() || undefined } : undefined;
    }),
  };
}

export function readDriverTypes(value: unknown): DriverTypes | undefined {
  // A type that is listed twice keeps its first entry. A market without an enabled flag counts as
  // enabled, one without testMode as not in test.
  if (!isRecord(value)) return undefined;
  return {
    market: readIfRecord(value.market, (raw) => ({
      ...readTexts(raw, ['name']),
      enabled: raw.enabled !== false,
      testMode: Boolean(raw.testMode),
      emergencyNumber: readPhone(raw.emergencyNumber),
    })),
    types: uniqBy(readListed(value.types, readTypeInfo), ({ type }) => type),
  };
}

export const rulesFor = (rules: DriverTypeInfo | undefined, type: RideType) =>
  rules?.type === type ? rules : defaultTypeInfo(type);

/** The required ones first, each group in its order for the type. */
export function docsToShow(rules: DriverTypeInfo | undefined, type: RideType) {
  const { requiredDocs, optionalDocs } = rulesFor(rules, type);
  const order: readonly DocKind[] = DOCS_FOR_TYPE[type];
  // A kind outside the type's own list ranks after all the others, and the stable sort keeps such
  // kinds in the market's order.
  const rank = (kind: DocKind) => (order.includes(kind) ? order.indexOf(kind) : order.length);
  // Sorts a copy, since sort works in place and these lists belong to the rules.
  const inOrder = (kinds: readonly DocKind[]) => [...kinds].sort((a, b) => rank(a) - rank(b));
  return [
    ...inOrder(requiredDocs).map((kind) => ({ kind, optional: false })),
    ...inOrder(difference(optionalDocs, requiredDocs)).map((kind) => ({ kind, optional: true })),
  ];
}

export const missingDocs = (
  rules: DriverTypeInfo | undefined,
  type: RideType,
  kinds: readonly DocKind[],
): DocKind[] => difference(rulesFor(rules, type).requiredDocs, kinds);
