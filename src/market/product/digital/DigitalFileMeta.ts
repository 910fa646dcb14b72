/*
 * Reads file details out of untyped server answers, filling gaps with empty text, 0 or null. A
 * record that lacks its key field gives undefined, so callers can drop it.
 */
import { readId, readNumber, readRecord, readText } from '@/lib/read';

export interface DigitalFileMeta {
  fileName: string;
  /** In bytes. */
  size: number;
  mimeType: string;
  /**
   * Null when the answer has no date, and also for a fresh upload whose answer could not be read.
   */
  updatedAt: string | null;
}

/** Without a file name the product has no file. */
export function readDigitalFile(value: unknown): DigitalFileMeta | undefined {
  const raw = readRecord(value);
  const fileName = readText(raw.fileName);
  if (!fileName) return undefined;
  return {
    fileName,
    size: readNumber(raw.size) ?? 0,
    mimeType: readText(raw.mimeType) ?? '',
    updatedAt: readText(raw.updatedAt) ?? null,
  };
}

/** A file that a paid order gives its buyer. */
export interface OrderFile extends Omit<DigitalFileMeta, 'updatedAt'> {
  productId: string;
  productName: string;
}

/**
 * Here the product id is what must be present: a missing file name becomes empty text and the
 * entry is kept.
 */
export function readOrderFile(value: unknown): OrderFile | undefined {
  const raw = readRecord(value);
  const productId = readId(raw.productId);
  if (!productId) return undefined;
  return {
    productId,
    productName: readText(raw.productName) ?? '',
    fileName: readText(raw.fileName) ?? '',
    size: readNumber(raw.size) ?? 0,
    mimeType: readText(raw.mimeType) ?? '',
  };
}
