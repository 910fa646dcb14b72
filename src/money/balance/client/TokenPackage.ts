/*
 * Reads one vCVQ pack on sale, with its token amounts and its prices in rAVUD.
 */
import { readId, readNumbers, readRecord, readText } from '@/lib/read';

/** A pack of vCVQ on sale. */
export interface TokenPackage {
  id: string;
  name: string;
  totalVcvq: number;
  vcvqAmount: number;
  bonusVcvq: number;
  priceRavud: number;
  originalPriceRavud: number;
  discountPercent: number;
}

export function readTokenPackage(value: unknown): TokenPackage | undefined {
  const pack = readRecord(value);
  const id = readId(pack.id);
  // The id builds the quote and purchase paths, so a pack without one is dropped, while a missing
  // name just becomes empty.
  if (!id) return undefined;
  return {
    id,
    name: readText(pack.name) ?? '',
    ...readNumbers(pack, [
      'totalVcvq',
      'vcvqAmount',
      'bonusVcvq',
      'priceRavud',
      'originalPriceRavud',
      'discountPercent',
    ]),
  };
}
