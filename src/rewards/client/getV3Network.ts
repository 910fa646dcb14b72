import { readId, readList, readNumbers, readRecord } from '@/lib/read';

import { v3Request } from './v3Request';

export interface V3NetworkLevel {
  /** From 1, the members whom the member brought. */
  level: number;
  count: number;
  activeCount: number;
  /** The level's volume, a decimal text. */
  qv: string;
}

export interface V3Network {
  /** Missing when the service sent no list. */
  levels?: V3NetworkLevel[];
}

const readLevel = (value: unknown): V3NetworkLevel => ({
  ...readNumbers(value, ['level', 'count', 'activeCount']),
  qv: readId(readRecord(value).qv) ?? '0',
});

export function readNetwork(value: unknown): V3Network {
  const { levels } = readRecord(value);
  return { levels: Array.isArray(levels) ? readList(levels, readLevel) : undefined };
}

export const getV3Network = async (depth = 7) =>
  readNetwork(await v3Request('me/network', { params: { depth } }));
