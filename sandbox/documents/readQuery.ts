/*
 * Turns the fields that a client sends into the query that `queryDocuments` runs.
 */
import type { Condition, DocumentQuery } from '@/platform/documents/Documents';

import { OPERATORS } from '../../src/platform/documents/runQuery.ts';
import type { Fields } from '../kit/fields.ts';
import { refuse } from '../kit/refuse.ts';

/**
 * Checks the first two items only, a text and a known operator. What follows may be of any type.
 */
const isCondition = (value: unknown): value is Condition =>
  Array.isArray(value) && typeof value[0] === 'string' && OPERATORS.includes(value[1]);

/**
 * One bad condition refuses the whole query, since leaving it out would widen the result.
 */
export function readQuery(collection: string, fields: Fields): DocumentQuery {
  const where = fields.optional.list('where') ?? [];
  const orderBy = fields.optional.record('orderBy');
  const startAfter = fields.optional.record('startAfter');
  return {
    collection,
    where: where.every(isCondition) ? where : refuse(422, 'invalid-argument'),
    orderBy: orderBy && {
      field: orderBy.text('field'),
      direction: orderBy.oneOf('direction', ['asc', 'desc']),
    },
    startAfter: startAfter && { id: startAfter.text('id'), data: startAfter.record('data').raw },
    limit: fields.optional.number('limit'),
  };
}
