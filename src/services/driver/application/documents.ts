import { uniq } from 'es-toolkit';

import { readList, readOneOf } from '@/lib/read';
import type { RideType } from '@/services/rides/rideTypes';

/** In the order in which they are shown. */
export const DOCS_FOR_TYPE = {
  TAXI: ['LICENSE_AUTH', 'CAP_KB', 'DRIVING_LICENSE', 'VEHICLE_REG', 'INSURANCE', 'VEHICLE_PHOTO'],
  NCC: ['LICENSE_AUTH', 'CAP_KB', 'DRIVING_LICENSE', 'VEHICLE_REG', 'INSURANCE', 'VEHICLE_PHOTO'],
  PRIVATE: [
    'DRIVING_LICENSE',
    'VEHICLE_REG',
    'INSURANCE',
    'CRIMINAL_RECORD',
    'LOCAL_PERMIT',
    'VEHICLE_PHOTO',
    'SELFIE',
  ],
} as const satisfies Record<RideType, readonly string[]>;

/** A document of a driver's application. */
export type DocKind = (typeof DOCS_FOR_TYPE)[RideType][number];

const KINDS: readonly DocKind[] = uniq(Object.values(DOCS_FOR_TYPE).flat());

export const readDocKind = (value: unknown) => readOneOf(value, KINDS);

/** The kinds that the app knows, each once. */
export const docList = (value: unknown): DocKind[] => uniq(readList(value, readDocKind));
