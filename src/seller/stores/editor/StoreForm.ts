import { isEqual, mapValues } from 'es-toolkit';

import { asStored } from '@/core/sending/asStored';
import { currencySupport } from '@/market/catalogue/storeTokens';
import type { ShipmentSource } from '@/market/store/buildVirtualStorePayload';
import type { StoreRecord } from '@/market/store/StoreRecord';
import type { FormFile } from '@/platform/transfer';

export const NAME_LENGTH = 40;
export const DESCRIPTION_LENGTH = 500;

export const STATUSES = ['Active', 'Close'] as const;
export const SHIPPING_METHODS = ['Personal', 'Dhl'] as const;

export type PayToken = (typeof currencySupport)[number];

export interface StoreForm {
  name: string;
  description: string;
  selectedImage?: FormFile;
  status: string;
  categoryId?: string;
  acceptedToken: PayToken[];
  shipping: string;
  copyStoreShipmentId?: ShipmentSource;
}

const NEW_STORE: StoreForm = {
  name: '',
  description: '',
  status: STATUSES[0],
  acceptedToken: [],
  shipping: SHIPPING_METHODS[0],
};

/** An edit starts with all that the store has, its status whatever it is. */
export function startForm(store: StoreRecord | undefined): StoreForm {
  if (!store) return NEW_STORE;
  const {
    name,
    description = '',
    status = NEW_STORE.status,
    categoryId,
    shipping = NEW_STORE.shipping,
  } = store;
  return {
    name,
    description,
    status,
    categoryId,
    shipping,
    acceptedToken: currencySupport.filter(({ token }) => store.acceptedToken.includes(token)),
  };
}

/** What an edit changes about the store's record. The picture gets its address from the server. */
export function savedFields({ name, description, status, categoryId, shipping, acceptedToken }: StoreForm) {
  const tokens = acceptedToken.map(({ token }) => token);
  return { name, description, status, categoryId, shipping, acceptedToken: tokens, isverifyByAdmin: false };
}

/** Whether a store has the changes of an edit. A new picture shows by its address only, so `before` is needed. */
export function holds(store: StoreRecord, changes: Partial<StoreForm>, before: StoreRecord): boolean {
  const { selectedImage, ...fields } = changes;
  const held = mapValues(startForm(store), asStored);
  return (
    isEqual({ ...held, ...mapValues(fields, asStored) }, held) &&
    (!selectedImage || store.avatar !== before.avatar)
  );
}

/** The text for each field that is missing. The picture of an edited store counts until another is picked. */
export const problemsOf = (form: StoreForm, store: Pick<StoreRecord, 'avatar'> | undefined) =>
  ({
    picture: form.selectedImage || store?.avatar ? undefined : 'needImage',
    name: form.name.trim() ? undefined : 'needName',
    description: form.description.trim() ? undefined : 'needDescription',
    category: form.categoryId ? undefined : 'needCategory',
    tokens: form.acceptedToken.length > 0 ? undefined : 'needToken',
    status: form.status ? undefined : 'needStatus',
  }) as const;
