import { type FormFile, transfer } from '@/platform/transfer';

type Field = string | number;

/** What creates or changes a product. The parts are sent in the record's order, and those without a value are not. */
export interface ProductForm {
  name: string;
  description?: Field;
  /** The sale price; 0 without one. */
  price: Field;
  /** The full price. */
  defaultPrice?: Field;
  costPerItem?: Field;
  currency: string;
  status: string;
  tax?: Field;
  /** "Yes" or "Digital". */
  shipping?: string;
  /** The label that the seller chose, in their language. */
  condition?: string;
  total?: Field;
  sold?: Field;
  remained?: Field;
  storeId?: Field;
  /** "true" in place of a store. */
  personalListing?: string;
  categoryId?: Field;
  brand?: string;
  sku?: string;
  packageSize?: string;
  /** In kg, as the other weights. */
  weightMin?: Field;
  weightMax?: Field;
  weight?: Field;
  width?: Field;
  height?: Field;
  length?: Field;
  /** JSON: the unit of each measure. */
  units?: string;
  country?: string;
  note?: string;

  quickListing?: string;
  isAuction?: string;
  startPrice?: Field;
  auctionDurationDays?: Field;
  buyNowPrice?: Field;

  /** An edit sends both, always empty. */
  variantColorIds?: '';
  variantSizeIds?: '';
  /** With commas: the stored media that stay. */
  imageIds?: string;
  /** New media. Their names come from `mediaName`. */
  images: FormFile[];
}

export function buildProductForm(form: ProductForm): Promise<FormData> {
  const parts = Object.entries<Field | FormFile[] | undefined>({ ...form }).flatMap(([name, value]) =>
    value === undefined ? [] : [[name, typeof value === 'number' ? String(value) : value] as const],
  );
  return transfer.createForm(Object.fromEntries(parts));
}

/** "media_0.jpeg": the place among the media sent, and the kind after the type's "/". */
export const mediaName = (index: number, mimeType: string) =>
  `media_${index}.${mimeType.split('/')[1] ?? 'jpg'}`;
