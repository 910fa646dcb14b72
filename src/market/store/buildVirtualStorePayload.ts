import type { Id } from '@/lib/sameId';
import { type FormFile, transfer } from '@/platform/transfer';

import type { StoreRecord } from './StoreRecord';

/** The country of a store without an address of its own. */
const VIRTUAL_STORE_COUNTRY = 'VIRTUAL';

/** Another of the seller's stores, whose shipping a new one takes over. */
export interface ShipmentSource {
  Store?: { id?: Id };
}

interface VirtualStore {
  /** A local file. */
  selectedImage: FormFile;
  name: string;
  status: string;
  description: string;
  categoryId: Id;
  shipping: string;
  /** Codes with commas between them. */
  acceptedToken: string;
  copyStoreShipmentId?: ShipmentSource;
  /** The store being edited, if one is. */
  storeDataPrev?: Pick<StoreRecord, 'id'>;
}

/** The body that creates or changes a store. Every store is sent without an address. */
export function buildVirtualStorePayload({
  selectedImage,
  categoryId,
  shipping,
  acceptedToken,
  copyStoreShipmentId,
  storeDataPrev,
  name,
  status,
  description,
}: VirtualStore): Promise<FormData> {
  const sourceId = storeDataPrev ? undefined : copyStoreShipmentId?.Store?.id;
  return transfer.createForm({
    avatar: selectedImage,
    name,
    status,
    description,
    categoryId: String(categoryId),
    country: VIRTUAL_STORE_COUNTRY,
    address: '',
    postalCode: '',
    city: '',
    province: '',
    shipping,
    acceptedToken,
    ...(sourceId && { copyStoreShipmentId: String(sourceId) }),
  });
}
