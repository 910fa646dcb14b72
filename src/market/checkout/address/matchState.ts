import { compact } from 'es-toolkit';

import type { Region } from './CountryRecord';

/** A name without case, accents, spaces or punctuation. Empty for a name in another script. */
const norm = (text = '') =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replaceAll(/[^a-z\d]/g, '');

function findRegion(regions: Region[], key: string) {
  const overlaps = (nameKey: string) => nameKey !== '' && (nameKey.includes(key) || key.includes(nameKey));
  return (
    regions.find(({ name }) => norm(name) === key) ??
    regions.find(({ code }) => norm(code) === key) ??
    regions.find(({ name }) => overlaps(norm(name)))
  );
}

/** The region that the first recognised candidate names. */
export function matchState(regions: Region[], ...candidates: string[]): Region | undefined {
  return compact(candidates.map(norm))
    .map((key) => findRegion(regions, key))
    .find(Boolean);
}
