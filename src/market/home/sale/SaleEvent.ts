/*
 * Describes the sale and its special days, and builds both from unknown server data. A damaged
 * event still gives a usable object where it can, while a special day is taken whole or not at
 * all.
 */
import { isRecord, readList, readNumbers, readRecord, readText } from '@/lib/read';

export interface SpecialDay {
  /** "blackfriday", "cybermonday", or one that is shown as it is. */
  key: string;
  startsAt: string;
  endsAt: string;
}

export interface SaleEvent {
  /** "ended" once the sale is over. */
  status?: string;
  endsAt: string;
  specialDays: SpecialDay[];
  minDiscountPct: number;
  maxDiscountPct: number;
  enrollOpensAt?: string;
  enrollClosesAt?: string;
}

/**
 * A day needs its key and both ends; one without `endsAt` gives undefined.
 */
function readSpecialDay(value: unknown): SpecialDay | undefined {
  const raw = readRecord(value);
  const [key, startsAt, endsAt] = [raw.key, raw.startsAt, raw.endsAt].map(readText);
  return key && startsAt && endsAt ? { key, startsAt, endsAt } : undefined;
}

/**
 * Null means there is no event, and the showcase then draws no sale. A record without `endsAt`
 * still counts as an event, with an empty string there.
 */
export function readSaleEvent(raw: unknown): SaleEvent | null {
  if (!isRecord(raw)) return null;
  return {
    status: readText(raw.status),
    endsAt: readText(raw.endsAt) ?? '',
    specialDays: readList(raw.specialDays, readSpecialDay),
    ...readNumbers(raw, ['minDiscountPct', 'maxDiscountPct']),
    enrollOpensAt: readText(raw.enrollOpensAt),
    enrollClosesAt: readText(raw.enrollClosesAt),
  };
}
